import { captureException, getSynchronize } from '@korvel/utils';
import type { Store } from '@reduxjs/toolkit';
import type { PersistedConfiguration } from './configuration';
import { type Change, KeptRecord } from './keptRecord';
import { type RestoredPart, stateRestored } from './persistedState';
import type { OpenedStorage } from './storageTypes';

export type StorePersistor = {
  /** Restores everything that was kept, then keeps every change. */
  persist: () => void;
  subscribe: (listener: () => void) => () => void;
  /** `bootstrapped`: the screens can be drawn. Large lists may still be on their way. */
  getState: () => { bootstrapped: boolean };
  /** Resolves when the large lists are there as well. */
  whenComplete: () => Promise<void>;
  /** Writes at once what is not written yet. */
  flush: () => Promise<void>;
};

type Options = {
  store: Pick<Store, 'getState' | 'dispatch' | 'subscribe'>;
  storage: Pick<OpenedStorage, 'getItem' | 'setItems'>;
  configurations: readonly PersistedConfiguration[];
  /** Milliseconds between two writes. */
  pause?: number;
};

export function createStorePersistor({
  store,
  storage,
  configurations,
  pause = 1000,
}: Options): StorePersistor {
  const records = configurations.map((configuration) => new KeptRecord(storage, configuration));
  const listeners = new Set<() => void>();
  const inTurn = getSynchronize();
  let bootstrapped = false;
  let complete: Promise<void> | undefined;
  let isComplete = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writtenAt = 0;

  /** One by one: a part that nobody can live with must not cost the others, or the whole start. */
  function putBack(part: RestoredPart | undefined) {
    try {
      if (part) store.dispatch(stateRestored([part]));
    } catch (error) {
      captureException(error, { tags: { record: part?.path.join('/') } });
    }
  }

  async function restoreAll() {
    const parts = await Promise.all(records.map((record) => record.restore()));
    parts.forEach(putBack);
    bootstrapped = true;
    for (const listener of [...listeners]) listener();
    for (const record of records) putBack(await record.restoreLists(store.getState));
    isComplete = true;
    // Not before: a write would forget the lists that were not there yet.
    store.subscribe(schedule);
    schedule();
  }

  function schedule() {
    const sinceWritten = Date.now() - writtenAt;
    // The user may have set the clock back.
    const isLongAgo = sinceWritten < 0 || sinceWritten > pause;
    timer ??= setTimeout(flush, isLongAgo ? 0 : pause - sinceWritten);
  }

  /** What a storage doesn't take whole. One record must not cost the others, but for those that rely on it. */
  async function writeOneByOne(changes: readonly Change[]): Promise<void> {
    const failed = new Set<string | undefined>();
    for (const change of changes) {
      if (failed.has(change.follows)) continue;
      if (!(await write([change]))) failed.add(change.record[0]);
    }
  }

  /**
   * In one go: if the app ended between two records, they would tell of different moments. Pieces come before the
   * records that name them.
   */
  async function write(changes: readonly Change[]): Promise<boolean> {
    const pieces = changes.flatMap((change) => change.pieces);
    try {
      await storage.setItems(
        [...pieces, ...changes.map(({ record }) => record)],
        changes.flatMap(({ gone }) => gone),
      );
    } catch (error) {
      for (const { noteFailed } of changes) noteFailed();
      if (changes.length === 1) changes[0]?.report(error);
      else await writeOneByOne(changes);
      return false;
    }
    for (const { noteWritten } of changes) noteWritten();
    return true;
  }

  async function writeAll() {
    const state = store.getState();
    const changes = records.flatMap((record) => record.findChange(state) ?? []);
    if (changes.length) await write(changes);
  }

  function flush(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    if (!isComplete) return Promise.resolve();
    writtenAt = Date.now();
    return inTurn(writeAll);
  }

  return {
    persist: () => {
      complete ??= restoreAll();
    },
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getState: () => ({ bootstrapped }),
    whenComplete: () => complete ?? Promise.resolve(),
    flush,
  };
}
