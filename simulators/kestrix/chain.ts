import type { KestrixEvents } from '@korvel/blockchain-link/testing';
import type { TypedEmitter } from '@korvel/utils';

/** An answer to the client that is an error; the text is what a node would say. */
export class Refusal extends Error {}

export type ChainEvents = {
  block: KestrixEvents['block'];
  /** A transaction that nobody knew; told once for each address that it touches. */
  transaction: KestrixEvents['notification'];
};

export type Method = (params: never) => unknown;

/** One network as the server sees it. */
export type Chain = {
  symbol: string;
  decimals: number;
  events: TypedEmitter<ChainEvents>;
  methods: Record<string, Method>;
  /** Pays an address out of the treasury; the amount is in the smallest unit. Answers the id. */
  fund: (address: string, amount: bigint | number | string) => string;
  /** Puts everything that waits into blocks. */
  mine: (count?: number) => void;
  /**
   * Replaces the last blocks by one more, all empty: what was in them waits again, except for what the
   * new branch does not allow.
   */
  reorganise: (depth?: number, options?: { without?: string[] }) => void;
};

/** Unix seconds. */
export const now = (): number => Math.floor(Date.now() / 1000);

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
