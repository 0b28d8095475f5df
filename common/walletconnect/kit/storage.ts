import type { CoreTypes } from '@walletconnect/types';

export type WalletConnectHost = {
  /** One text in the app's encrypted storage: the library's own would hold session keys for all to read. */
  readRecord: () => Promise<string | null>;
  writeRecord: (text: string) => Promise<void>;
  /** Sites reach it by links. */
  isPhone: boolean;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    walletConnectHost: WalletConnectHost;
  }
}

type Storage = NonNullable<CoreTypes.Options['storage']>;

/** All that the library keeps, in one record: the app's storage can't list its names. */
export async function openStorage(host: WalletConnectHost): Promise<Storage> {
  const entries = new Map<string, unknown>(
    Object.entries(JSON.parse((await host.readRecord()) ?? '{}')),
  );
  let writing = Promise.resolve();
  let isWaiting = false;
  /** Changes that come while one is written go together into the next. */
  const write = () => {
    if (isWaiting) return writing;
    isWaiting = true;
    writing = writing
      .catch(() => {})
      .then(() => {
        isWaiting = false;
        return host.writeRecord(JSON.stringify(Object.fromEntries(entries)));
      });
    return writing;
  };
  return {
    getKeys: async () => [...entries.keys()],
    getEntries: async <T>() => [...entries] as [string, T][],
    getItem: async <T>(key: string) => entries.get(key) as T | undefined,
    setItem: async (key, value) => {
      entries.set(key, value);
      await write();
    },
    removeItem: async (key) => {
      entries.delete(key);
      await write();
    },
  };
}
