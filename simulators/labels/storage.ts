// A relay keeps a database in memory, which never sees more than encrypted changes.
import './newerNode';
import {
  type CreateSqliteDriver,
  createRandom,
  createSqlite,
  type SimpleName,
  sql,
} from '@evolu/common';
import {
  applyProtocolMessageAsRelay,
  createBaseSqliteStorageTables,
  createRelaySqliteStorage,
  createRelayStorageTables,
  type OwnerId,
} from '@evolu/common/local-first';
import initSqlite from '@evolu/sqlite-wasm';
import { equalBytes } from '@korvel/utils';
import { toSqliteDriver } from '@velto-common/velto-sync/database/worker';

const createMemoryDriver: CreateSqliteDriver = async () => {
  const sqlite = await initSqlite();
  const database = new sqlite.oo1.DB(':memory:');
  return toSqliteDriver(sqlite, database);
};

type Audience = {
  subscribe: (ownerId: OwnerId) => void;
  unsubscribe: (ownerId: OwnerId) => void;
  broadcast: (ownerId: OwnerId, message: Uint8Array) => void;
};

export type RelayStorage = {
  /** Gives the relay's answer to a client's message. */
  apply: (message: Uint8Array, audience: Audience) => Promise<Uint8Array>;
  /** Counts the changes of all owners. */
  count: () => number;
  /** Gives the whole file, byte by byte. */
  export: () => Uint8Array;
};

export async function createStorage(
  isWithinQuota: (ownerId: string, bytes: number) => boolean,
): Promise<RelayStorage> {
  const opened = await createSqlite({ createSqliteDriver: createMemoryDriver })(
    'relay' as SimpleName,
  );
  if (!opened.ok) throw new Error(`the relay has no database: ${opened.error.type}`);
  const deps = { sqlite: opened.value, random: createRandom(), timingSafeEqual: equalBytes };
  for (const createTables of [createBaseSqliteStorageTables, createRelayStorageTables]) {
    const created = createTables(deps);
    if (!created.ok) throw new Error(`the relay has no tables: ${created.error.type}`);
  }
  const storage = createRelaySqliteStorage(deps)({
    isOwnerWithinQuota: isWithinQuota,
    onStorageError: (error) => console.error('labels relay', error),
  });
  return {
    async apply(message, audience) {
      const applied = await applyProtocolMessageAsRelay({ storage })(message, audience);
      if (!applied.ok) throw new Error(`no message of the labels' protocol: ${applied.error.type}`);
      return applied.value.message;
    },
    count() {
      const counted = opened.value.exec<{ count: number }>(
        sql`select count(*) as count from evolu_message;`,
      );
      return counted.ok ? (counted.value.rows[0]?.count ?? 0) : 0;
    },
    export() {
      const file = opened.value.export();
      if (!file.ok) throw new Error(file.error.type);
      return file.value;
    },
  };
}
