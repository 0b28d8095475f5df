// For tests: a storage in memory, with its records as texts to look at.
import type { OpenedStorage } from './storageTypes';

export function createMemoryStorage(records: Record<string, unknown> = {}) {
  const texts = new Map(
    Object.entries(records).map(([name, record]) => [
      name,
      typeof record === 'string' ? record : JSON.stringify(record),
    ]),
  );
  /** The names written, in order. */
  const writes: string[] = [];
  const storage: OpenedStorage = {
    getItem: async (name) => texts.get(name) ?? null,
    setItems: async (items, gone = []) => {
      for (const [name, text] of items) {
        texts.set(name, text);
        writes.push(name);
      }
      for (const name of gone) texts.delete(name);
    },
    clearAll: async () => texts.clear(),
  };
  const read = (name: string) => JSON.parse(texts.get(name) ?? 'null');
  return { ...storage, texts, writes, read };
}
