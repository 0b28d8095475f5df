import { type Misdeed, Misdeeds, Refusal, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import type { RelayStorage } from './storage';

type Options = {
  /** Tells whether an owner may keep so many bytes. Without it everybody has all the space there is. */
  isWithinQuota?: (ownerId: string, bytes: number) => boolean;
};

/** The relay carries encrypted labels between the phones of one owner, and keeps them for those that are away. */
export function createRelay({ isWithinQuota = () => true }: Options = {}) {
  const misdeeds = new Misdeeds();
  const sockets = new Set<WebSocket>();
  const listeners = new Map<string, Set<WebSocket>>();
  // The storage is loaded with the first phone: most relays beside other servers are never asked anything.
  let storage: Promise<RelayStorage> | undefined;
  const open = () => {
    storage ??= import('./storage').then(({ createStorage }) => createStorage(isWithinQuota));
    return storage;
  };

  const relay = {
    /** While this is set, no message gets through. */
    isDown: false,
    /** Every message that came in is here, as the network saw it. */
    received: [] as Uint8Array[],
    /** Gives the file with all labels, to look for what must not be in it. */
    exportStorage: async () => (await open()).export(),
    /** Tells how many changes the relay keeps: a label takes one or more. */
    countChanges: async () => (await open()).count(),
    /** Tells how many connections want to hear of an owner's changes. */
    countListeners: (ownerId: string) => listeners.get(ownerId)?.size ?? 0,
    /** Ends all connections, as a server does that starts again. */
    restart: () => {
      for (const socket of sockets) socket.terminate();
    },
    /** The relay misbehaves from now on at each message, or at so many of them. */
    will: (misdeed: Misdeed, times?: number) => misdeeds.will('message', misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };

  async function answer(socket: WebSocket, message: Uint8Array) {
    const { apply } = await open();
    const outcome = await misdeeds.commit('message', () =>
      apply(message, {
        subscribe: (ownerId) => {
          listeners.set(ownerId, (listeners.get(ownerId) ?? new Set()).add(socket));
        },
        unsubscribe: (ownerId) => {
          listeners.get(ownerId)?.delete(socket);
        },
        broadcast: (ownerId, change) => {
          for (const other of listeners.get(ownerId) ?? [])
            if (other !== socket) other.send(change);
        },
      }),
    );
    if ('answer' in outcome) socket.send(outcome.answer as Uint8Array);
    else if (outcome.silence === 'closed') socket.terminate();
  }

  const simulator: Simulator = {
    socket(socket) {
      if (relay.isDown) return socket.terminate();
      sockets.add(socket);
      socket.on('close', () => {
        sockets.delete(socket);
        for (const those of listeners.values()) those.delete(socket);
      });
      socket.on('message', (data: Buffer) => {
        const message = new Uint8Array(data);
        relay.received.push(message);
        answer(socket, message).catch((error) => {
          if (!(error instanceof Refusal)) console.error('labels relay', error);
          socket.close(1011);
        });
      });
    },
  };
  return Object.assign(relay, simulator);
}
