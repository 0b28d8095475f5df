export {
  clearStorage,
  createMMKVStorage,
  injectGetMMKVStorage,
  type MMKVStorage,
} from './encryptedStorage';
export {
  createEnsureEncryptionKey,
  ENCRYPTION_KEY,
  type EnsureEncryptionKey,
} from './encryptionKey';
export { imageStore } from './imageStore';
export { withRestoredState } from './persistedState';
export {
  createStorePersistor,
  type Migration,
  type PersistedConfiguration,
  type PersistMarker,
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
export { type OpenedStorage, StorageError, type StorageFault } from './storageTypes';
