// On the phone the labels' database runs in the one script thread, over the phone's own SQLite.
import type { CreateSqliteDriver, SqliteRow } from '@evolu/common';
import { bytesToHex } from '@korvel/utils';
import type { DatabasePlatform } from '@velto-common/velto-sync/database';
import { createDatabaseWorker } from '@velto-common/velto-sync/database/worker';
import { openDatabaseSync } from 'expo-sqlite';
import { getLabelsFolder } from './files';

const createSqliteDriver: CreateSqliteDriver = async (name, { encryptionKey } = {}) => {
  if (!encryptionKey) throw new Error('labels are never stored in the clear');
  const database = openDatabaseSync(name, { useNewConnection: true }, getLabelsFolder().uri);
  database.execSync(`PRAGMA key = "x'${bytesToHex(encryptionKey)}'"`);
  // A build without the cipher would take the key and write labels in the clear.
  if (!database.getFirstSync('PRAGMA cipher_version')) {
    database.closeSync();
    throw new Error('this build can not encrypt a database');
  }
  return {
    exec({ sql, parameters }, isMutation) {
      const statement = database.prepareSync(sql);
      try {
        const result = statement.executeSync<SqliteRow>(parameters);
        return { rows: isMutation ? [] : result.getAllSync(), changes: result.changes };
      } finally {
        statement.finalizeSync();
      }
    },
    export: () => database.serializeSync(),
    [Symbol.dispose]: () => database.closeSync(),
  };
};

export const platform: DatabasePlatform = {
  openWorker(_name, onRelayEvent) {
    const { worker, close } = createDatabaseWorker({ createSqliteDriver, onRelayEvent });
    return { worker, close: async () => close() };
  },
};
