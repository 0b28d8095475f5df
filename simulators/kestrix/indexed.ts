import type { KestrixEvents } from '@korvel/blockchain-link/testing';
import type { TypedEmitter } from '@korvel/utils';

export type IndexEvents = {
  block: KestrixEvents['block'];
  /** A transaction that nobody knew; told once for each address that it touches. */
  transaction: KestrixEvents['notification'];
};

export type Method = (params: never) => unknown;

/** What the indexer knows of one network. */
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
