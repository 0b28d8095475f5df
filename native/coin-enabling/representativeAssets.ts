import type { NetworkSymbol } from '@velto-networks/core';

/** What a network is best known for beside its own coin. */
export const representativeAssets: Partial<Record<string, readonly string[]>> = {
  eth: ['USDC', 'USDT', 'LINK'],
  sol: ['USDC', 'USDT', 'JUP'],
  bsc: ['USDC', 'USDT', 'CAKE'],
  base: ['USDC', 'AERO'],
  arb: ['USDC', 'USDT', 'ARB'],
  op: ['USDC', 'OP'],
  pol: ['USDC', 'USDT', 'LINK'],
  avax: ['USDC', 'USDT'],
  trx: ['USDT'],
  xlm: ['USDC'],
} satisfies Partial<Record<string, readonly string[]>>;

export const getRepresentativeAssets = (symbol: NetworkSymbol): readonly string[] =>
  representativeAssets[symbol] ?? [];
