// How a part of the state is described that is kept over restarts.

export type PersistMarker = { version: number; rehydrated: boolean };
export type StoredRecord = Record<string, unknown> & { _persist?: PersistMarker };

export type Transform = {
  /** Applies to these keys alone; without a list to all. */
  keys?: readonly string[];
  /** What is stored; nothing leaves the key out. */
  write?: (value: never, key: string, wrapped: never, root: never) => unknown;
  restore?: (stored: never) => unknown;
};

export type Migration = (record: StoredRecord) => StoredRecord | Promise<StoredRecord>;

/** One part of the state, kept as one stored record. */
export type PersistedConfiguration = {
  /** The record's name in the storage. */
  name: string;
  version: number;
  /** Where the part stands in the root state. */
  path: readonly string[];
  /** Without a list all keys of the part are kept. */
  keys?: readonly string[];
  /** The record without which this one would tell something wrong. It stands before it in the list. */
  follows?: string;
  /** Root keys on which the transforms depend besides. */
  alongside?: readonly string[];
  transforms?: readonly Transform[];
  /** By version: each turns a record of the version before into one of its own. */
  migrations?: Readonly<Record<number, Migration>>;
  /** The place in the record of a map of long lists: read after the screens are there. */
  lists?: readonly string[];
  /** The keys of the lists that the state wants: their owners may go while they are read. */
  selectWanted?: (root: never) => readonly string[];
  /** The place of a list of large records. Each gets a text of its own, and is written when it changes. */
  items?: readonly string[];
};

function transformsOf({ transforms = [] }: PersistedConfiguration, key: string) {
  return transforms.filter(({ keys }) => keys?.includes(key) ?? true);
}

export function toStored(
  configuration: PersistedConfiguration,
  key: string,
  wrapped: object,
  root: object,
): unknown {
  let value: unknown = wrapped[key as keyof typeof wrapped];
  for (const { write } of transformsOf(configuration, key))
    if (write && value !== undefined)
      value = write(value as never, key, wrapped as never, root as never);
  return value;
}

export function fromStored(
  configuration: PersistedConfiguration,
  key: string,
  stored: unknown,
): unknown {
  let value = stored;
  for (const { restore } of transformsOf(configuration, key))
    if (restore) value = restore(value as never);
  return value;
}
