export type StorageFault = 'noKey' | 'wrongKey' | 'unavailable';

/** Why the encrypted storage stays shut. */
export class StorageError extends Error {
  override readonly name = 'StorageError';

  constructor(
    readonly fault: StorageFault,
    cause?: unknown,
  ) {
    super(`The encrypted storage cannot be opened: ${fault}`, { cause });
  }
}

export type OpenedStorage = {
  /** Null where there is no such record. */
  getItem: (name: string) => Promise<string | null>;
  /** In the order given, so that an index can follow what it names. */
  setItems: (items: readonly (readonly [name: string, text: string])[]) => Promise<void>;
  removeItems: (names: readonly string[]) => Promise<void>;
  clearAll: () => Promise<void>;
};
