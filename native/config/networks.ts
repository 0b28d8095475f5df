import { isTestnet } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';

export const orderedAccountTypes = [
  'normal',
  'taproot',
  'segwit',
  'legacy',
  'ledger',
  'root',
] as const;

/** Networks that the order does not list come first. */
export const sortNetworks = <T extends { symbol: string }>(
  networks: readonly T[],
  order: readonly string[],
): T[] => {
  const position = new Map(order.map((symbol, index) => [symbol, index]));
  const of = ({ symbol }: T) => position.get(symbol) ?? -1;
  return [...networks].sort((a, b) => of(a) - of(b));
};

export const filterTestnetNetworks = (
  symbols: NetworkSymbol[],
  areTestnetsEnabled: boolean,
): NetworkSymbol[] =>
  areTestnetsEnabled ? symbols : symbols.filter((symbol) => !isTestnet(symbol));
