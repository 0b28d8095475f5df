// The Node.js half of the database: files in memory, which outlive their closing.
import { WebSocket } from 'ws';
import '../database/newerJavaScript';
import type { CreateSqliteDriver } from '@evolu/common';
import initSqlite, { type Database } from '@evolu/sqlite-wasm';
import type { DatabasePlatform } from '../database';
import type { StoredFiles } from '../database/files';
import { toSqliteDriver } from '../database/sqliteDriver';

/** Unlike a browser's, this library's socket ends the process when it is closed before it was open. */
class BrowserSocket extends WebSocket {
  constructor(url: string) {
    super(url);
    this.on('error', () => {});
  }
}

// The database asks for it when it loads.
Object.assign(globalThis, { WebSocket: BrowserSocket });

export type MemoryFiles = DatabasePlatform & StoredFiles & { files: Map<string, Database> };

/** The disk of one phone. */
export async function createMemoryFiles(): Promise<MemoryFiles> {
  const { createDatabaseWorker } = await import('../database/worker');
  const files = new Map<string, Database>();
  const createSqliteDriver: CreateSqliteDriver = async (name) => {
    const sqlite = await initSqlite();
    const database = files.get(name) ?? new sqlite.oo1.DB(':memory:');
    files.set(name, database);
    return toSqliteDriver(sqlite, database, () => {});
  };
  return {
    files,
    listFiles: async () => [...files.keys()],
    deleteFile: async (name) => {
      files.get(name)?.close();
      files.delete(name);
    },
    openWorker(_name, onRelayEvent) {
      const { worker, close } = createDatabaseWorker({ createSqliteDriver, onRelayEvent });
      return { worker, close: async () => close() };
    },
  };
}
