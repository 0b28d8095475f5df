import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react';
import type { StorePersistor } from './persistor';

const StorageContext = createContext<StorePersistor | undefined>(undefined);

export const useStorePersistor = (): StorePersistor | undefined => useContext(StorageContext);

type Props = { persistor: StorePersistor; children: ReactNode };

/** Nothing below it is drawn before the stored state is there. */
export function StorageProvider({ persistor, children }: Props) {
  const isReady = useSyncExternalStore(
    persistor.subscribe,
    () => persistor.getState().bootstrapped,
    () => persistor.getState().bootstrapped,
  );
  return <StorageContext value={persistor}>{isReady ? children : null}</StorageContext>;
}
