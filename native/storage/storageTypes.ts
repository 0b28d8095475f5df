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
  /** Writes these and removes those that are gone: all of it or nothing, also when the app ends in the middle. */
  setItems: (
    items: readonly (readonly [name: string, text: string])[],
    gone?: readonly string[],
  ) => Promise<void>;
  clearAll: () => Promise<void>;
};
