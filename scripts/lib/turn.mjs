// Commands that are begun side by side share their libraries and builds: one makes them, the others wait.
import { createHash } from 'node:crypto';
import { createServer } from 'node:net';
import { resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

const PATIENCE = 15 * 60_000;

const takePort = (port) =>
  new Promise((done) => {
    const server = createServer();
    server.once('error', ({ code }) => done({ isTaken: code === 'EADDRINUSE' }));
    server.listen(port, '127.0.0.1', () => done({ server }));
  });

/**
 * Does the work once nobody else is at the same path. A port stands for the path, as the system takes it back from
 * whoever is killed. `work` is given its descriptor: a command that inherits it keeps the turn if it outlives us.
 */
export async function inTurn(path, work) {
  const number = createHash('sha256').update(resolve(path)).digest().readUInt16BE();
  const port = 20_000 + (number % 10_000);
  const end = Date.now() + PATIENCE;
  let turn = await takePort(port);
  if (turn.isTaken) console.log(`Waiting for another command that uses ${path} …`);
  while (turn.isTaken && Date.now() < end) {
    await sleep(300);
    turn = await takePort(port);
  }
  try {
    return await work(turn.server?._handle.fd);
  } finally {
    turn.server?.close();
  }
}
