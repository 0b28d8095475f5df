// The relay carries messages between sites and wallets. It checks nobody, and can't read them.

import { createSocketServer, type Request, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';

type Message = { topic: string; message: string; publishedAt: number; tag: number; ttl: number };
type Call = { id: number | string; method?: string; params?: Record<string, never> };
/** A client hears of a topic over the connection on which it asked for that last, and over no other. */
type Client = { name: string; topics: Map<string, WebSocket> };
type Connection = { client: Client; socket: WebSocket };
type Letter = Message & {
  id: number;
  from: string;
  readers: Set<string>;
  /** The letter has gone over these connections. A client that doesn't confirm it gets it again over the next one. */
  carriers: WeakSet<WebSocket>;
};

const PING_EVERY = 20_000;

/** Clients show a token that holds their name. */
function readName({ query }: Request): string {
  const [, body = ''] = (query.get('auth') ?? '').split('.');
  const { iss } = JSON.parse(Buffer.from(body, 'base64url').toString() || '{}');
  return iss ?? 'nobody';
}

export function createWalletConnectRelay() {
  const clients = new Map<string, Client>();
  const letters: Letter[] = [];
  /** The relay notes all that it could read of what went through. */
  const seen: { from: string; text: string }[] = [];
  let count = 0;

  const deliver = (client: Client, letter: Letter) => {
    const { id, from, readers, carriers, topic, message, publishedAt, tag, ttl } = letter;
    const isOver = publishedAt + ttl * 1000 < Date.now();
    if (isOver || from === client.name || readers.has(client.name)) return;
    const socket = client.topics.get(topic);
    if (!socket || carriers.has(socket)) return;
    carriers.add(socket);
    const data = { topic, message, publishedAt, tag };
    const params = { id: topic, data };
    const call = { id: String(id), jsonrpc: '2.0', method: 'irn_subscription', params };
    socket.send(JSON.stringify(call));
  };
  const publish = ({ client: from }: Connection, message: Omit<Message, 'publishedAt'>) => {
    // The ids are as long as the library's. Two longer ones could pass for the same in a script's numbers.
    const letter: Letter = {
      ...message,
      id: Date.now() * 1000 + (count++ % 1000),
      publishedAt: Date.now(),
      from: from.name,
      readers: new Set(),
      carriers: new WeakSet(),
    };
    letters.push(letter);
    for (const client of clients.values()) deliver(client, letter);
  };
  const subscribe = ({ client, socket }: Connection, topic: string): string => {
    client.topics.set(topic, socket);
    // The client has to know that it listens before anything is delivered.
    setTimeout(() => {
      for (const letter of letters) if (letter.topic === topic) deliver(client, letter);
    }, 10);
    return topic;
  };

  type Fields = Record<string, string> & { topics: string[]; ttl: never; tag: never };
  const methods: Record<string, (connection: Connection, fields: Fields) => unknown> = {
    irn_subscribe: (connection, { topic = '' }) => subscribe(connection, topic),
    irn_batchSubscribe: (connection, { topics }) =>
      topics.map((topic) => subscribe(connection, topic)),
    irn_unsubscribe: ({ client }, { topic = '' }) => client.topics.delete(topic) || true,
    irn_publish: (connection, { topic = '', message = '', ttl, tag }) => {
      publish(connection, { topic, message, ttl, tag });
      return true;
    },
    wc_proposeSession: (connection, { pairingTopic = '', sessionProposal = '' }) => {
      subscribe(connection, pairingTopic);
      publish(connection, { topic: pairingTopic, message: sessionProposal, ttl: 300, tag: 1100 });
      return true;
    },
    wc_approveSession: (connection, fields) => {
      const { pairingTopic = '', sessionTopic = '' } = fields;
      const { sessionProposalResponse = '', sessionSettlementRequest = '' } = fields;
      subscribe(connection, sessionTopic);
      publish(connection, {
        topic: pairingTopic,
        message: sessionProposalResponse,
        ttl: 300,
        tag: 1101,
      });
      publish(connection, {
        topic: sessionTopic,
        message: sessionSettlementRequest,
        ttl: 300,
        tag: 1102,
      });
      return true;
    },
  };

  const server = createSocketServer(() => {});
  const simulator: Simulator = {
    socket(socket, request) {
      server.socket(socket, request);
      const name = readName(request);
      const client = clients.get(name) ?? { name, topics: new Map() };
      clients.set(name, client);
      const ping = setInterval(() => socket.ping(), PING_EVERY);
      socket.on('close', () => {
        clearInterval(ping);
        for (const [topic, used] of client.topics) if (used === socket) client.topics.delete(topic);
      });
      socket.on('message', (data) => {
        const text = String(data);
        seen.push({ from: name, text });
        const { id, method, params } = JSON.parse(text) as Call;
        if (!method) {
          letters.find((letter) => String(letter.id) === String(id))?.readers.add(name);
          return;
        }
        const result = methods[method]?.({ client, socket }, (params ?? {}) as never) ?? true;
        socket.send(JSON.stringify({ id, jsonrpc: '2.0', result }));
      });
    },
  };
  return { simulator, server, seen };
}
