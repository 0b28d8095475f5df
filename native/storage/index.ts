export {
  clearStorage,
  createMMKVStorage,
  injectGetMMKVStorage,
  type MMKVStorage,
} from './encryptedStorage';
export { createEnsureEncryptionKey, type EnsureEncryptionKey } from './encryptionKey';
export { imageStore } from './imageStore';
export { withRestoredState } from './persistedState';
export {
  createStorePersistor,
  type PersistedConfiguration,
  type StoredRecord,
  type StorePersistor,
  type Transform,
} from './persistor';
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
