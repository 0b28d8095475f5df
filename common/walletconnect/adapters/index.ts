import type { Account } from '@velto-common/wallet-types';
import type { NetworkType } from '@velto-networks/core';
import type { Namespaces } from '../state/records';
import type { WalletConnectAdapter } from './adapter';
import { bitcoinAdapter } from './bitcoin';
import { ethereumAdapter } from './ethereum';
import { solanaAdapter } from './solana';
import { stellarAdapter } from './stellar';
import { tronAdapter } from './tron';

export const adapters: readonly WalletConnectAdapter[] = [
  ethereumAdapter,
  solanaAdapter,
  bitcoinAdapter,
  stellarAdapter,
  tronAdapter,
];

export const getAdapterByMethod = (method: string): WalletConnectAdapter | undefined =>
  adapters.find(({ methods }) => methods.includes(method));
export const getAdapterByNetwork = (networkType: NetworkType): WalletConnectAdapter | undefined =>
  adapters.find((adapter) => adapter.networkType === networkType);

/** All that a wallet can offer. The first account of each family is the one that sites take. */
export function getNamespaces(accounts: readonly Account[]): Namespaces {
  const seen = new Set<string>();
  const distinct = accounts.filter(({ descriptor, symbol }) => {
    const name = `${symbol}:${descriptor}`;
    return !seen.has(name) && seen.add(name);
  });
  return Object.assign({}, ...adapters.map(({ getNamespace }) => getNamespace(distinct)));
}

export const processNamespaces: WalletConnectAdapter['processNamespaces'] = (...wanted) => {
  for (const adapter of adapters) adapter.processNamespaces(...wanted);
};
