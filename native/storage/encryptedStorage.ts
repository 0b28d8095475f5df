import { getSynchronize } from '@korvel/utils';
import type { Services } from '@velto-common/redux-utils';
import { openEncryptedStore } from './encryptedStore';
import type { EnsureEncryptionKey } from './encryptionKey';
import { type OpenedStorage, StorageError } from './storageTypes';

/** Reads and writes open the storage when they first need it; both forms are one storage. */
export type MMKVStorage = Omit<OpenedStorage, 'clearAll'> & { open: () => Promise<OpenedStorage> };

declare module '@velto-common/redux-utils' {
  interface Services {
    getMMKVStorage: () => Promise<OpenedStorage>;
  }
}

export const injectGetMMKVStorage = ({ getMMKVStorage }: Services) => ({ getMMKVStorage });

/** Once wiped, nothing is written until the next start: what the state still holds would come back. */
function stopWritingWhenCleared(store: OpenedStorage): OpenedStorage {
  // What is on its way in already has to go as well.
  const inTurn = getSynchronize();
  let isCleared = false;
  return {
    ...store,
    setItems: (items, gone) =>
      inTurn(async () => {
        if (!isCleared) await store.setItems(items, gone);
      }),
    clearAll: () => {
      isCleared = true;
      return inTurn(store.clearAll);
    },
  };
}

type Options = {
  ensureEncryptionKey: EnsureEncryptionKey;
  openStore?: (key: string) => Promise<OpenedStorage>;
};

export function createMMKVStorage({
  ensureEncryptionKey,
  openStore = openEncryptedStore,
}: Options): MMKVStorage {
  let opened: Promise<OpenedStorage> | undefined;

  async function openOnce() {
    const key = await ensureEncryptionKey();
    if (!key) throw new StorageError('noKey');
    try {
      return stopWritingWhenCleared(await openStore(key));
    } catch (error) {
      throw error instanceof StorageError ? error : new StorageError('unavailable', error);
    }
  }
  const open = () => {
    opened ??= openOnce();
    return opened;
  };
  return {
    open,
    getItem: async (name) => (await open()).getItem(name),
    setItems: async (items, gone) => (await open()).setItems(items, gone),
  };
}

/** Deletes every record. */
export const clearStorage = ({ mmkvInstance }: { mmkvInstance: OpenedStorage }): Promise<void> =>
  mmkvInstance.clearAll();
