// The indexer of most coins: it shows the simulated chains over its websocket.
//
//   const kestrix = createKestrix();
//   loopback.mount('/kestrix', kestrix);              // clients connect to /kestrix/btc, /kestrix/eth …
//   const chain = kestrix.chain('btc');               // the chain, and the server that tells of it
//   chain.fund('bc1q…', 150_000); chain.mine();
//   chain.restart(); chain.isDown = true;
//   chain.will('getAccountInfo', 'err'); chain.will('pushTransaction', () => ({})); chain.willBehave();
import {
  bitcoinSymbols,
  type Chain,
  type Chains,
  createChains,
  type EvmChain,
  evmSymbols,
  type TronChain,
  tronSymbols,
} from '@velto-simulators/chains';
import { type Misdeed, Misdeeds, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import { indexBitcoin } from './bitcoin';
import { indexEvm } from './evm';
import type { Index } from './indexed';
import { type GetPrice, Session } from './session';
import { indexTron } from './tron';

export type { GetPrice };

type Server = {
  /** Ends all connections, as an indexer does that starts again; the chain stays. */
  restart: () => void;
  /** Nobody gets through while this is set. */
  isDown: boolean;
  /** How many connections there have been. */
  readonly connectionCount: number;
  /** Tells those who subscribed what the coin is worth now. */
  tellRates: () => void;
  /** It errs, lies or falls silent when it is asked this. */
  will: (method: string, misdeed: Misdeed, times?: number) => void;
  willBehave: () => void;
};
export type SimulatedChain = Required<Chain> & Server;

type Options = {
  /** What it tells of; chains of its own if nothing is said. */
  chains?: Chains;
  /** Milliseconds before each answer. */
  latency?: number;
  /** What a coin is worth; a dollar if nothing is said. */
  getPrice?: GetPrice;
};

type Served = Server & { connect: (socket: WebSocket) => void };

function serve(index: Index, { latency = 0, getPrice = () => 1 }: Options): Served {
  const sockets = new Map<WebSocket, Session>();
  const misdeeds = new Misdeeds();
  let connectionCount = 0;
  return {
    isDown: false,
    get connectionCount() {
      return connectionCount;
    },
    restart: () => {
      for (const socket of sockets.keys()) socket.terminate();
    },
    tellRates: () => {
      for (const session of sockets.values()) session.tellRates();
    },
    will: (...plan) => misdeeds.will(...plan),
    willBehave: () => misdeeds.willBehave(),
    connect(socket) {
      if (this.isDown) return socket.terminate();
      connectionCount++;
      sockets.set(socket, new Session(socket, index, getPrice, latency, misdeeds));
      socket.on('close', () => sockets.delete(socket));
    },
  };
}

export const kestrixSymbols = [...bitcoinSymbols, ...evmSymbols, ...tronSymbols];

function makeIndex(chains: Chains, symbol: string): Index {
  if (bitcoinSymbols.includes(symbol)) return indexBitcoin(chains.bitcoin(symbol));
  return tronSymbols.includes(symbol)
    ? indexTron(chains.tron(symbol))
    : indexEvm(chains.evm(symbol));
}

export function createKestrix(options: Options = {}) {
  const { chains = createChains() } = options;
  const servers = new Map<string, Served & Chain>();

  const find = (symbol: string): Served & Chain => {
    const known = servers.get(symbol);
    if (known) return known;
    // It takes the chain's commands as well: most tests need both.
    const server = serve(makeIndex(chains, symbol), options);
    const made = Object.assign(server, chains.chain(symbol));
    servers.set(symbol, made);
    return made;
  };

  const simulator: Simulator = {
    socket: (socket, { path }) => {
      const symbol = path.slice(1);
      if (kestrixSymbols.includes(symbol)) find(symbol).connect(socket);
      else socket.close(1008, `no network "${symbol}"`);
    },
  };

  return {
    ...simulator,
    chain: (symbol: string): SimulatedChain => find(symbol) as Served & Required<Chain>,
    evmChain: (symbol: string): EvmChain & Server => find(symbol) as Served & EvmChain,
    tronChain: (symbol: string): TronChain & Server => find(symbol) as Served & TronChain,
  };
}
