import type { StorePersistor } from '@velto-native/storage';

type Dependencies = { storePersistor: Pick<StorePersistor, 'getState' | 'subscribe' | 'persist'> };

/** The first call restores the state; all calls wait for that one restoring. */
export function createHydrateReduxStore({ storePersistor }: Dependencies): () => Promise<void> {
  let hydrated: Promise<void> | undefined;
  const hydrate = () =>
    new Promise<void>((resolve) => {
      if (storePersistor.getState().bootstrapped) return resolve();
      const unsubscribe = storePersistor.subscribe(() => {
        if (!storePersistor.getState().bootstrapped) return;
        unsubscribe();
        resolve();
      });
      storePersistor.persist();
    });
  return () => {
    hydrated ??= hydrate();
    return hydrated;
  };
}
