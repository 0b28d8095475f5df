// A small honest chain for each network, behind the indexer's interface: payments are signed, broadcasts
// are checked as a node checks them, and refused with a node's words.
//
//   const kestrix = createKestrix();
//   loopback.mount('/kestrix', kestrix);              // clients connect to /kestrix/btc, /kestrix/eth …
//   const chain = kestrix.chain('btc');
//   chain.fund('bc1q…', 150_000);                     // a payment that waits
//   chain.mine();                                     // and is confirmed
//   chain.reorganise(); chain.restart(); chain.isDown = true;
//
// A page under /kestrix/ does the same by hand.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { answerJson, readBody, type Simulator } from '@velto-simulators/loopback';
import { parseUnits } from 'viem';
import type { WebSocket } from 'ws';
import { bitcoinNetworks, createBitcoinChain } from './bitcoin';
import type { Chain } from './chain';
import { createEvmChain, type EvmChain, evmSymbols } from './evm';
import { type GetPrice, Session } from './session';

export type { Chain, EvmChain, GetPrice };

type Server = {
  /** Ends all connections, as an indexer does that starts again; the chain stays. */
  restart: () => void;
  /** Nobody gets through while this is set. */
  isDown: boolean;
  /** How many connections there have been. */
  readonly connectionCount: number;
  /** Tells those who subscribed what the coin is worth now. */
  tellRates: () => void;
};
export type SimulatedChain = Chain & Server;

type Options = {
  /** Milliseconds before each answer. */
  latency?: number;
  /** What a coin is worth; a dollar if nothing is said. */
  getPrice?: GetPrice;
  /** Seconds between blocks that come by themselves; without it they are mined on command alone. */
  blockTime?: number;
};

/** What the page asks for; the amount is in whole coins. */
type Wish = { address?: string; coins?: string; count?: number; depth?: number };

type Served<C extends Chain> = C & Server & { connect: (socket: WebSocket) => void };

function serve<C extends Chain>(chain: C, { latency = 0, getPrice = () => 1 }: Options): Served<C> {
  const sockets = new Map<WebSocket, Session>();
  let connectionCount = 0;
  const server = {
    isDown: false,
    restart: () => {
      for (const socket of sockets.keys()) socket.terminate();
    },
    tellRates: () => {
      for (const session of sockets.values()) session.tellRates();
    },
    connect: (socket: WebSocket) => {
      if (server.isDown) {
        socket.terminate();
        return;
      }
      connectionCount++;
      sockets.set(socket, new Session(socket, chain, getPrice, latency));
      socket.on('close', () => sockets.delete(socket));
    },
  };
  const served = Object.assign(server, chain);
  Object.defineProperty(served, 'connectionCount', { get: () => connectionCount });
  return served as unknown as Served<C>;
}

export const kestrixSymbols = [...Object.keys(bitcoinNetworks), ...evmSymbols];

export function createKestrix(options: Options = {}) {
  const chains = new Map<string, Served<Chain>>();

  const find = (symbol: string): Served<Chain> => {
    const known = chains.get(symbol);
    if (known) return known;
    const make = symbol in bitcoinNetworks ? createBitcoinChain : createEvmChain;
    const made = serve(make(symbol), options);
    chains.set(symbol, made);
    return made;
  };

  const timer = options.blockTime
    ? setInterval(() => {
        for (const chain of chains.values()) chain.mine();
      }, options.blockTime * 1000)
    : undefined;

  const act = (chain: Chain, action: string, body: Wish): unknown => {
    const { address = '', coins = '0', count, depth } = body;
    if (action === 'fund') return { txid: chain.fund(address, parseUnits(coins, chain.decimals)) };
    if (action === 'mine') chain.mine(count);
    else if (action === 'reorganise') chain.reorganise(depth);
    else throw new Error(`unknown action "${action}"`);
    return {};
  };

  const simulator: Simulator = {
    socket: (socket, { path }) => {
      const symbol = path.slice(1);
      if (kestrixSymbols.includes(symbol)) find(symbol).connect(socket);
      else socket.close(1008, `no network "${symbol}"`);
    },
    http: async (request, response) => {
      const [, symbol = '', action = ''] = request.path.split('/');
      if (request.method === 'GET' && !symbol) {
        const page = await readFile(join(import.meta.dirname, 'page.html'), 'utf8');
        response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
        response.end(page.replace('SYMBOLS', JSON.stringify(kestrixSymbols)));
        return;
      }
      if (request.method !== 'POST' || !kestrixSymbols.includes(symbol)) {
        response.writeHead(404).end();
        return;
      }
      try {
        answerJson(
          response,
          act(find(symbol), action, JSON.parse(String(await readBody(request)))),
        );
      } catch (error) {
        answerJson(response, { error: (error as Error).message }, 400);
      }
    },
    close: () => clearInterval(timer),
  };

  return {
    ...simulator,
    chain: (symbol: string): SimulatedChain => find(symbol),
    evmChain: (symbol: string): EvmChain & Server => find(symbol) as Served<EvmChain>,
  };
}
