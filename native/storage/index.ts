export type { PersistedConfiguration, StoredRecord, Transform } from './configuration';
export {
  clearStorage,
  createMMKVStorage,
  injectGetMMKVStorage,
  type MMKVStorage,
} from './encryptedStorage';
export { createEnsureEncryptionKey, type EnsureEncryptionKey } from './encryptionKey';
export { imageStore } from './imageStore';
export { withRestoredState } from './persistedState';
export { createStorePersistor, type StorePersistor } from './persistor';
export {
  atomWithUnecryptedStorage,
  getPersistedSentryPerformanceConsent,
  isDevUtilsEnabledAtom,
  setPersistedSentryPerformanceConsent,
  unecryptedJotaiStorage,
} from './plainStorage';
export { createPlatformEncryption, type PlatformEncryption } from './platformEncryption';
export { StorageProvider, useStorePersistor } from './StorageProvider';
export { StorageError, type StorageFault } from './storageTypes';
