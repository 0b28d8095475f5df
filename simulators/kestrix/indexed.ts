import type { KestrixEvents } from '@korvel/blockchain-link/testing';
import type { TypedEmitter } from '@korvel/utils';
import { Refusal } from '@velto-simulators/loopback';

export type IndexEvents = {
  block: KestrixEvents['block'];
  /** Clients hear of a new transaction once for each address that it touches. */
  transaction: KestrixEvents['notification'];
};

export type Method = (params: never) => unknown;

export type Index = {
  symbol: string;
  events: TypedEmitter<IndexEvents>;
  methods: Record<string, Method>;
};

export function takePage<T>(items: T[], page = 1, pageSize = 25) {
  const totalPages = Math.max(1, Math.ceil(items.length / pageSize));
  const current = Math.min(Math.max(1, page), totalPages);
  return {
    items: items.slice((current - 1) * pageSize, current * pageSize),
    page: current,
    itemsOnPage: pageSize,
    totalPages,
  };
}

type Block = { height: number; hash: string; txids: string[] };

/** The blocks have to stand in their order. */
export function describeBlocks(
  blocks: readonly Block[],
  getTransaction: (question: { txid: string }) => unknown,
) {
  const find = (wanted: number | string): Block => {
    const found =
      wanted === 'latest'
        ? blocks.at(-1)
        : blocks.find(({ height, hash }) => wanted === height || wanted === hash);
    if (!found) throw new Refusal('Block not found');
    return found;
  };
  return {
    getBlockHash: ({ height }: { height: number }) => ({ hash: find(height).hash }),
    getBlock: ({ block }: { block: number | string }) => {
      const { txids, hash, height } = find(block);
      const { items, ...place } = takePage(txids, 1, 1000);
      const txs = items.map((txid) => getTransaction({ txid }));
      return { ...place, hash, height, txCount: txids.length, txs };
    },
  };
}
