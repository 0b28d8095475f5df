import { getNetwork, networksCollection } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import type { WalletConnectNetworkEntry, WalletConnectSession } from './records';

export const isWalletConnectSupportedNetwork = (symbol: NetworkSymbol): boolean =>
  !!getNetwork(symbol).caipId;

/** The networks of a session that this app knows. */
export const getSessionNetworks = ({
  namespaces,
}: Pick<WalletConnectSession, 'namespaces'>): WalletConnectNetworkEntry[] =>
  Object.entries(namespaces).flatMap(([namespaceId, { chains = [] }]) =>
    chains.flatMap((chain) => {
      const network = networksCollection.find(({ caipId }) => caipId === chain);
      if (!network) return [];
      const { symbol, name } = network;
      return [{ namespaceId, symbol, name, status: 'active' as const, required: false }];
    }),
  );

/** How people call some chains that this app lacks. */
const FOREIGN: Record<string, string> = {
  'eip155:100': 'Gnosis',
  'eip155:130': 'Unichain',
  'eip155:250': 'Fantom',
  'eip155:324': 'ZKsync Era',
  'eip155:480': 'World Chain',
  'eip155:5000': 'Mantle',
  'eip155:42220': 'Celo',
  'eip155:59144': 'Linea',
  'eip155:80094': 'Berachain',
  'eip155:81457': 'Blast',
  'eip155:534352': 'Scroll',
  'eip155:7777777': 'Zora',
};
export const getForeignNetworkName = (chain: string): string => FOREIGN[chain] ?? chain;
