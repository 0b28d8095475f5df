import type { WebSocket } from 'ws';
import type { Request } from '.';
import { type Misdeed, Misdeeds } from './misdeeds';

/** This server talks over websockets, with the bad sides that a test may ask for. */
export function createSocketServer(
  open: (socket: WebSocket, path: string, misdeeds: Misdeeds) => void,
) {
  const misdeeds = new Misdeeds();
  const sockets = new Set<WebSocket>();
  const server = {
    /** While this is set, no connection gets through. */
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
  return Object.assign(server, {
    socket: (socket: WebSocket, { path }: Request) => {
      if (server.isDown) return socket.terminate();
      server.connectionCount++;
      sockets.add(socket);
      socket.on('close', () => sockets.delete(socket));
      open(socket, path, misdeeds);
    },
  });
}
