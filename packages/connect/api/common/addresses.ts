import { TypedError } from '../../errors';

type Options = {
  /** Let the user compare it on the device. */
  isShown: boolean | undefined;
  /** The address that the caller expects. */
  expected: string | undefined;
  isSame?: (a: string, b: string) => boolean;
};

/**
 * Reads an address, by way of `ask`, which tells the device whether to show it. An expected address is
 * compared before the device shows another one to the user.
 */
export async function readAddress<Answer extends { address: string }>(
  ask: (isShown: boolean) => Promise<Answer>,
  { isShown = true, expected, isSame = (a, b) => a === b }: Options,
): Promise<Answer> {
  const check = (answer: Answer) => {
    if (expected !== undefined && !isSame(answer.address, expected))
      throw TypedError('Method_InvalidParameter', 'Addresses do not match');
    return answer;
  };
  if (expected !== undefined && isShown) check(await ask(false));
  return check(await ask(isShown));
}
