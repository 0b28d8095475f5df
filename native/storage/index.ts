export {
  atomWithUnecryptedStorage,
  getPersistedSentryPerformanceConsent,
  isDevUtilsEnabledAtom,
  setPersistedSentryPerformanceConsent,
  unecryptedJotaiStorage,
} from './plainStorage';
