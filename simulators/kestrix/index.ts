// The indexer of most coins shows the simulated chains over its websocket.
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
import { createSocketServer, type Simulator } from '@velto-simulators/loopback';
import { indexBitcoin } from './bitcoin';
import { indexEvm } from './evm';
import type { Index } from './indexed';
import { type GetPrice, Session } from './session';
import { indexTron } from './tron';

type Server = ReturnType<typeof serve>;
export type SimulatedChain = Required<Chain> & Server;

type Options = {
  /** The indexer makes chains of its own if it is given none. */
  chains?: Chains;
  /** Each answer takes so many milliseconds. */
  latency?: number;
  /** Each coin is worth a dollar if nothing is said. */
  getPrice?: GetPrice;
};

function serve(index: Index, { latency = 0, getPrice = () => 1 }: Options) {
  const sessions = new Set<Session>();
  const server = createSocketServer((socket, _path, misdeeds) => {
    const session = new Session(socket, index, getPrice, latency, misdeeds);
    sessions.add(session);
    socket.on('close', () => sessions.delete(session));
  });
  return Object.assign(server, {
    /** Clients hear of payments only to addresses that they watch. They find earlier ones with the next block. */
    isWatched: (address: string) => [...sessions].some((session) => session.watches(address)),
    /** Clients that have subscribed hear what the coin is worth now. */
    tellRates: () => {
      for (const session of sessions) session.tellRates();
    },
  });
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
  const servers = new Map<string, Server & Chain>();

  const find = (symbol: string): Server & Chain => {
    const known = servers.get(symbol);
    if (known) return known;
    // The server takes the chain's commands as well, since most tests need both.
    const server = serve(makeIndex(chains, symbol), options);
    const made = Object.assign(server, chains.chain(symbol));
    servers.set(symbol, made);
    return made;
  };

  const simulator: Simulator = {
    socket: (socket, request) => {
      const symbol = request.path.slice(1);
      if (kestrixSymbols.includes(symbol)) find(symbol).socket(socket, request);
      else socket.close(1008, `no network "${symbol}"`);
    },
  };

  return {
    ...simulator,
    chain: (symbol: string): SimulatedChain => find(symbol) as Server & Required<Chain>,
    evmChain: (symbol: string): EvmChain & Server => find(symbol) as Server & EvmChain,
    tronChain: (symbol: string): TronChain & Server => find(symbol) as Server & TronChain,
  };
}
