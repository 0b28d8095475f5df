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
   * Then removes those that are gone. A browser does all of it or nothing. A phone does it in the order given and
   * without a pause, but the app may end in between.
   */
  setItems: (
    items: readonly (readonly [name: string, text: string])[],
    gone?: readonly string[],
  ) => Promise<void>;
  clearAll: () => Promise<void>;
};
