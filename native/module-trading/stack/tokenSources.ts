import { cryptoIdToNetworkAndContractAddress, type TradingCoinInfo } from '@velto-common/trading';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';

type Coins = Record<string, Pick<TradingCoinInfo, 'name' | 'symbol'>>;

export function marvixCoinsToTokenMetadataSources(coins: Coins = {}): TokenMetadataSource[] {
  const byNetwork = new Map<NetworkSymbol, { contract: string; name: string; symbol: string }[]>();
  for (const [cryptoId, { name, symbol }] of Object.entries(coins)) {
    const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
    if (!network || !contractAddress) continue;
    const tokens = byNetwork.get(network.symbol) ?? [];
    tokens.push({ contract: toTokenAddress(contractAddress), name, symbol: symbol.toUpperCase() });
    byNetwork.set(network.symbol, tokens);
  }
  return [...byNetwork].map(([networkSymbol, tokens]) => ({ networkSymbol, tokens }));
}
