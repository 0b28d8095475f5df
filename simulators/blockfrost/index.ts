// The socket of a Blockfrost server, over the Cardano ledger of `simulators/chains`.
//
//   const blockfrost = createBlockfrost({ chains });
//   loopback.mount('/blockfrost', blockfrost);        // clients connect to /blockfrost/ada
//   blockfrost.will('GET_ACCOUNT_INFO', 'err'); blockfrost.restart(); blockfrost.isDown = true;
import type { Chains } from '@velto-simulators/chains';
import { type Misdeed, Misdeeds, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import { CardanoIndex } from './accounts';
import { Session } from './session';

export function createBlockfrost({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const sockets = new Set<WebSocket>();
  const indexes = new Map<string, CardanoIndex>();
  const getIndex = (symbol: string) => {
    const index = indexes.get(symbol) ?? new CardanoIndex(chains.cardano(symbol));
    indexes.set(symbol, index);
    return index;
  };
  const server = {
    /** Nobody gets through while this is set. */
    isDown: false,
    connectionCount: 0,
    /** Ends all connections, as a server does that starts again. */
    restart: () => {
      for (const socket of sockets) socket.terminate();
    },
    will: (command: string, misdeed: Misdeed, times?: number) =>
      misdeeds.will(command, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
  const simulator: Simulator = {
    socket: (socket, { path }) => {
      if (server.isDown) return socket.terminate();
      server.connectionCount++;
      sockets.add(socket);
      socket.on('close', () => sockets.delete(socket));
      new Session(socket, getIndex(path.slice(1)), misdeeds);
    },
  };
  return Object.assign(server, simulator);
}
