// Reads a stored record, and the pieces in which its long lists lie.
import { captureException, promiseAllSequence } from '@korvel/utils';
import type { PersistedConfiguration, StoredRecord } from './configuration';
import { setIn } from './persistedState';
import {
  type Index,
  type KeptList,
  type KeptLists,
  listsOf,
  type Piece,
  type PieceId,
  toKept,
} from './pieces';
import type { OpenedStorage } from './storageTypes';

type Storage = Pick<OpenedStorage, 'getItem'>;
type Indexed = StoredRecord & Index;

export const pieceName = ({ name }: PersistedConfiguration, id: PieceId) => `${name}/${id}`;

/** The engine's own error quotes the text, and errors are reported. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('A stored text is no JSON');
  }
}

function readText(text: string | null): StoredRecord | undefined {
  if (text === null) return undefined;
  const read = parse(text);
  if (typeof read !== 'object' || read === null) throw new Error('A stored text is no record');
  return read as StoredRecord;
}

/** The pieces that can be read. Damaged ones are lost, and must not cost the others. */
export async function readPieces(
  storage: Storage,
  configuration: PersistedConfiguration,
  { pieces: named }: KeptList,
  takeBreak?: () => Promise<void>,
): Promise<KeptList> {
  const read = async ({ id }: Piece): Promise<Piece[]> => {
    try {
      const items: unknown = readText(await storage.getItem(pieceName(configuration, id)));
      return Array.isArray(items) && !items.includes(null) ? [{ id, items }] : [];
    } catch (error) {
      captureException(error, { tags: { record: configuration.name } });
      return [];
    }
  };
  const found = takeBreak
    ? promiseAllSequence(named.map((piece) => () => takeBreak().then(() => read(piece))))
    : Promise.all(named.map(read));
  const pieces = (await found).flat();
  return { pieces, list: pieces.flatMap(({ items }) => items) };
}

function findDueMigrations({ migrations = {}, version }: PersistedConfiguration, stored: Indexed) {
  const storedVersion = stored._persist?.version ?? 0;
  return Object.entries(migrations)
    .map(([number, migration]) => ({ number: Number(number), migration }))
    .filter(({ number }) => number > storedVersion && number <= version)
    .sort((a, b) => a.number - b.number);
}

/** The record with all its lists in their places. */
async function readWhole(
  storage: Storage,
  configuration: PersistedConfiguration,
  stored: Indexed,
): Promise<StoredRecord> {
  const { lists: placeOfLists, items: placeOfItems } = configuration;
  const { _lists, _items, ...rest } = stored;
  let record: unknown = rest;
  if (placeOfLists && _lists) {
    const lists: [string, unknown][] = [];
    for (const [key, kept] of listsOf(stored))
      lists.push([key, (await readPieces(storage, configuration, kept)).list]);
    record = setIn(record, placeOfLists, Object.fromEntries(lists));
  }
  if (placeOfItems && _items) {
    const { list } = await readPieces(storage, configuration, toKept(_items));
    record = setIn(record, placeOfItems, list);
  }
  return record as StoredRecord;
}

type ReadRecord = {
  values: Record<string, unknown>;
  /** The pieces that the storage holds of it. */
  kept: KeptLists;
  /** The lists that are still to be read. */
  awaited: string[];
};

/** Reads what the screens need at once: the items, and not the long lists. */
async function readEssentials(
  storage: Storage,
  configuration: PersistedConfiguration,
  stored: Indexed,
): Promise<ReadRecord> {
  const { _persist, _lists, _items, ...values } = stored;
  const lists = new Map(listsOf(stored));
  const awaited = [...lists.keys()];
  if (!_items) return { values, kept: { lists, items: toKept() }, awaited };
  const named = toKept(_items);
  const items = await readPieces(storage, configuration, named);
  const found = new Set(items.pieces.map(({ id }) => id));
  // A damaged piece stays known until the record is written without it: a new one under its name would count as written.
  const lost = named.pieces.filter(({ id }) => !found.has(id));
  const place = configuration.items;
  const record = place ? (setIn(values, place, items.list) as typeof values) : values;
  const pieces = [...items.pieces, ...lost];
  return { values: record, kept: { lists, items: { ...items, pieces } }, awaited };
}

export async function readRecord(
  storage: Storage,
  configuration: PersistedConfiguration,
  text: string | null,
): Promise<ReadRecord> {
  // A migration may take over what another record holds, so it runs without a record of its own too.
  const stored: Indexed = readText(text) ?? {};
  if (Array.isArray(stored)) throw new Error('A stored record is a list');
  const due = findDueMigrations(configuration, stored);
  if (!due.length) return readEssentials(storage, configuration, stored);
  let record = await readWhole(storage, configuration, stored);
  for (const { migration } of due) record = await migration(record);
  const { _persist, ...values } = record;
  const kept = { lists: new Map(listsOf(stored)), items: toKept(stored._items) };
  return { values, kept, awaited: [] };
}
