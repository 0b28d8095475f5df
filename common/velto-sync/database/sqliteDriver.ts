import type { SqliteDriver, SqliteRow } from '@evolu/common';
import type initSqlite from '@evolu/sqlite-wasm';
import type { Database } from '@evolu/sqlite-wasm';

type Sqlite = Awaited<ReturnType<typeof initSqlite>>;

/** A database of the library for browsers and Node.js, as the labels speak to it. */
export const toSqliteDriver = (
  sqlite: Sqlite,
  database: Database,
  close = () => database.close(),
): SqliteDriver => ({
  exec: ({ sql, parameters }) => ({
    rows: database.exec(sql, {
      returnValue: 'resultRows',
      rowMode: 'object',
      bind: parameters,
    }) as SqliteRow[],
    changes: database.changes(),
  }),
  export: () => sqlite.capi.sqlite3_js_db_export(database),
  [Symbol.dispose]: close,
});
