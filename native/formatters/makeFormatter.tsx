import { useShouldRedactNumbers } from '@velto-native/atoms';
import type { ReactNode } from 'react';

/**
 * Turns a value into what is shown. `shouldRedactNumbers` is missing when a plain text is asked for:
 * whoever asks hides it himself where that is needed.
 */
export type FormattingFunction<Value, Options, Result> = (
  value: Value,
  options: Options,
  shouldRedactNumbers?: boolean,
) => Result;

/** A component that draws a value as bare text, and the same as a function. */
export type Formatter<Value, Options = object, Result = string> = {
  (props: { value: Value } & Options): ReactNode;
  format: object extends Options
    ? (value: Value, options?: Options) => Result
    : (value: Value, options: Options) => Result;
  displayName: string;
};

export function makeFormatter<Value, Options = object, Result extends ReactNode = string>(
  format: FormattingFunction<Value, Options, Result>,
  displayName = 'Formatter',
): Formatter<Value, Options, Result> {
  // biome-ignore lint/correctness/noComponentHookFactories: made once, when a module loads or settings change
  const Formatter = (props: { value: Value } & Options): ReactNode =>
    format(props.value, props, useShouldRedactNumbers({ strict: false }));
  return Object.assign(Formatter, {
    displayName,
    format: (value: Value, options: Options = {} as Options) => format(value, options),
  });
}
