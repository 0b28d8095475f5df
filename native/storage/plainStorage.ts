import { isDevelopOrDebugEnv } from '@velto-native/config';
import { atomWithStorage, createJSONStorage } from 'jotai/utils';
import { createMMKV } from 'react-native-mmkv';

/** For the few things that must be readable before the encrypted storage is open. Nothing private. */
export const unecryptedJotaiStorage = createMMKV({ id: 'korvelVelto-app-unecrypted-storage' });

/** A flag that cannot be read, here or anywhere, has its default. */
function read(key: string): string | null {
  try {
    return JSON.parse(unecryptedJotaiStorage.getString(key) ?? 'null');
  } catch {
    return null;
  }
}

// The value's JSON is encoded as JSON once more: earlier versions wrote it so.
const texts = {
  getItem: read,
  setItem: (key: string, text: string) => unecryptedJotaiStorage.set(key, JSON.stringify(text)),
  removeItem: (key: string) => void unecryptedJotaiStorage.remove(key),
};

/** A small reactive value that outlives the process. */
export const atomWithUnecryptedStorage = <T>(key: string, initialValue: T) =>
  atomWithStorage<T>(
    key,
    initialValue,
    createJSONStorage<T>(() => texts),
    { getOnInit: true },
  );

export const isDevUtilsEnabledAtom = atomWithUnecryptedStorage<boolean>(
  'isDevUtilsScreenVisible',
  isDevelopOrDebugEnv(),
);

const PERFORMANCE_CONSENT = 'sentryPerformanceAnalyticsConfirmedAndEnabled';

export const getPersistedSentryPerformanceConsent = (): boolean =>
  unecryptedJotaiStorage.getBoolean(PERFORMANCE_CONSENT) === true;
export const setPersistedSentryPerformanceConsent = (isGiven: boolean): void =>
  unecryptedJotaiStorage.set(PERFORMANCE_CONSENT, isGiven);
