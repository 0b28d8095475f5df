// The websocket of XRP Ledger servers, over the ledgers of `simulators/chains`.
//
//   const ripple = createRipple({ chains });
//   loopback.mount('/ripple', ripple);                // clients connect to /ripple/xrp and /ripple/txrp
//   ripple.will('account_info', 'err'); ripple.restart(); ripple.isDown = true;
import type { Chains } from '@velto-simulators/chains';
import { type Misdeed, Misdeeds, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import { Session } from './session';

export function createRipple({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const sockets = new Set<WebSocket>();
  const server = {
    /** Nobody gets through while this is set. */
    isDown: false,
    connectionCount: 0,
    /** Ends all connections, as a server does that starts again. */
    restart: () => {
      for (const socket of sockets) socket.terminate();
    },
    will: (method: string, misdeed: Misdeed, times?: number) =>
      misdeeds.will(method, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
  const simulator: Simulator = {
    socket: (socket, { path }) => {
      if (server.isDown) return socket.terminate();
      server.connectionCount++;
      sockets.add(socket);
      socket.on('close', () => sockets.delete(socket));
      new Session(socket, chains.ripple(path.slice(1)), misdeeds);
    },
  };
  return Object.assign(server, simulator);
}
