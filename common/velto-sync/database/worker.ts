// The part that holds the database file and speaks with the relay. The browser runs it in a worker,
// phones and tests beside everything else.
import './newerJavaScript';
import {
  type CreateSqliteDriver,
  type CreateWebSocket,
  createConsole,
  createRandom,
  createRandomBytes,
  createTime,
  createWebSocket,
  type SqliteDriver,
} from '@evolu/common';
import { createDbWorkerForPlatform, type DbWorker } from '@evolu/common/local-first';
import type { RelayConnectionEvent } from '../core/relayStatus';
import { getFileName } from './files';

export { toSqliteDriver } from './sqliteDriver';

type DatabaseWorker = { worker: DbWorker; close: () => void };

type Options = {
  createSqliteDriver: CreateSqliteDriver;
  onRelayEvent?: (event: RelayConnectionEvent) => void;
};

export function createDatabaseWorker({
  createSqliteDriver,
  onRelayEvent = () => {},
}: Options): DatabaseWorker {
  const opened = new Set<Disposable>();
  let isClosed = false;
  const keep = <T extends Disposable>(resource: T): T => {
    opened.add(resource);
    if (isClosed) resource[Symbol.dispose]();
    return resource;
  };

  const openSocket: CreateWebSocket = (url, options = {}) => {
    onRelayEvent({ type: 'add', url });
    const socket = createWebSocket(url, {
      ...options,
      onOpen: () => {
        onRelayEvent({ type: 'connect', url });
        options.onOpen?.();
      },
      onClose: (event) => {
        onRelayEvent({ type: 'disconnect', url });
        options.onClose?.(event);
      },
      onError: (error) => {
        onRelayEvent({ type: 'error', url, errorMessage: error.type });
        options.onError?.(error);
      },
    });
    const end = socket[Symbol.dispose];
    let isEnded = false;
    return keep({
      ...socket,
      // The library ends it, and so does whoever closes the file.
      [Symbol.dispose]: () => {
        if (isEnded) return;
        isEnded = true;
        end.call(socket);
        onRelayEvent({ type: 'remove', url });
      },
    });
  };

  const worker = createDbWorkerForPlatform({
    console: createConsole(),
    createSqliteDriver: async (name, options): Promise<SqliteDriver> =>
      keep(await createSqliteDriver(getFileName(name) as typeof name, options)),
    createWebSocket: openSocket,
    random: createRandom(),
    randomBytes: createRandomBytes(),
    time: createTime(),
  });
  return {
    // What comes after the end would find its file closed.
    worker: {
      ...worker,
      postMessage: (message) => {
        if (!isClosed) worker.postMessage(message);
      },
      onMessage: (listener) =>
        worker.onMessage((message) => {
          if (!isClosed) listener(message);
        }),
    },
    close() {
      if (isClosed) return;
      isClosed = true;
      for (const resource of opened) resource[Symbol.dispose]();
      opened.clear();
    },
  };
}
