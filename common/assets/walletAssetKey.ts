import type { Marked } from '@velto-common/wallet-types';
import { getContractAddressForNetworkSymbol } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** Names a coin or token of a network. Take it from a selector, and never apart. */
export type WalletAssetKey = Marked<string, 'wallet asset key'>;

/** Accounts may spell one contract in several ways. */
export const createWalletAssetKey = (symbol: NetworkSymbol, contract?: string): WalletAssetKey =>
  (contract
    ? `${symbol}/${getContractAddressForNetworkSymbol(symbol, contract)}`
    : symbol) as WalletAssetKey;
