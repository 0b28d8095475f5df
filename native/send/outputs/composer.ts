// Which answer of the composer belongs to what stands in the form now.
import type { FormState, PrecomposedLevels } from '@velto-common/wallet-types';

export type Composition = {
  /** Exactly what was composed. */
  formState: FormState;
  /** Empty when nothing could be found out. */
  levels: PrecomposedLevels;
  hasFailed: boolean;
};

/** What a payment depends on: labels and values in money may change without composing it anew. */
export const getCompositionKey = ({ outputs, setMaxOutputId, ...rest }: FormState): string =>
  JSON.stringify({
    ...rest,
    setMaxOutputId,
    outputs: outputs.map(({ address, resolvedAddress, amount, token }, index) => ({
      address,
      resolvedAddress,
      amount: index === setMaxOutputId ? 'max' : amount,
      token,
    })),
  });

type Compose = (formState: FormState) => Promise<PrecomposedLevels | undefined>;

/**
 * Composes one form after another, and lets no late answer take the place of a newer one. Who waits
 * for an older one gets what has replaced it.
 */
export function createComposer() {
  let run = 0;
  let latest: Promise<Composition | undefined> = Promise.resolve(undefined);
  const start = async (formState: FormState, compose: Compose) => {
    const mine = ++run;
    const levels = await compose(formState).catch(() => undefined);
    if (mine !== run) return latest;
    return { formState, levels: levels ?? {}, hasFailed: !levels };
  };
  return {
    compose: (formState: FormState, compose: Compose): Promise<Composition | undefined> => {
      latest = start(formState, compose);
      return latest;
    },
    /** Nothing that is on its way counts any more. */
    cancel: () => {
      run++;
      latest = Promise.resolve(undefined);
    },
  };
}
