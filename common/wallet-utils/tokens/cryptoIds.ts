import { getNetwork } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import { getContractAddressForNetworkSymbol } from './tokens';

/** How market data and trading providers call a coin, or a token of its network. */
export function getCryptoId(symbol: NetworkSymbol, contract?: string): string | undefined {
  const { tradeCryptoId, coingeckoId } = getNetwork(symbol);
  return contract
    ? `${coingeckoId}--${getContractAddressForNetworkSymbol(symbol, contract)}`
    : tradeCryptoId;
}
