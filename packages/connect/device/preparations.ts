import { resolveAfter } from '@korvel/utils';

/** Milliseconds that a device may be kept waiting for what has to be fetched or worked out. */
const PATIENCE = 500;

type Preparation<T> = { result: Promise<T | null>; isLate: Promise<null> };

/**
 * For what every run would like to have and none depends on. A phone may need seconds for it, or its
 * network a minute: a later run finds the work done. Nothing means that it is not there yet, or failed.
 */
export function createPreparations<T>() {
  const preparations = new Map<string, Preparation<T>>();

  const start = (name: string, work: () => Promise<T | null>): Preparation<T> => {
    const result = work()
      .catch(() => null)
      .then((done) => {
        // The next run tries again.
        if (!done) preparations.delete(name);
        return done;
      });
    const preparation = { result, isLate: resolveAfter(PATIENCE, null) };
    preparations.set(name, preparation);
    return preparation;
  };

  return async (
    name: string,
    work: () => Promise<T | null>,
    isWorthWaiting = false,
  ): Promise<T | null> => {
    const { result, isLate } = preparations.get(name) ?? start(name, work);
    const taken = await (isWorthWaiting ? result : Promise.race([result, isLate]));
    if (taken) preparations.delete(name);
    return taken;
  };
}
