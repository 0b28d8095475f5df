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
  /**
   * A browser keeps all of them or none. A phone writes them in the order given and without a pause, but the app may
   * end between two.
   */
  setItems: (items: readonly (readonly [name: string, text: string])[]) => Promise<void>;
  removeItems: (names: readonly string[]) => Promise<void>;
  clearAll: () => Promise<void>;
};
