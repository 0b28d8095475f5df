import { getNetworkByCoingeckoId, getNetworkByTradeCryptoId } from '@velto-common/wallet-config';
import type { Network, NetworkSymbol } from '@velto-networks/core';
import type { TradingCoinInfo } from '../records/catalogue';
import type { CryptoId } from '../records/quotes';

/** A token's id has this between its platform and its contract. */
export const CRYPTO_PLATFORM_SEPARATOR = '--';

type Place = { network?: Network; contractAddress?: string };

export function cryptoIdToNetworkAndContractAddress(cryptoId: CryptoId | undefined): Place {
  if (!cryptoId) return {};
  const [platform = '', ...contract] = cryptoId.split(CRYPTO_PLATFORM_SEPARATOR);
  if (!contract.length) return { network: getNetworkByTradeCryptoId(platform) };
  return {
    network: getNetworkByCoingeckoId(platform),
    contractAddress: contract.join(CRYPTO_PLATFORM_SEPARATOR),
  };
}

export const cryptoIdToNetwork = (cryptoId: CryptoId | undefined): Network | undefined =>
  cryptoIdToNetworkAndContractAddress(cryptoId).network;

/** A coin on a network that this app doesn't know counts as on the same one. */
export function isCrossChainTrade(send?: CryptoId, receive?: CryptoId): boolean {
  const from = cryptoIdToNetwork(send);
  const to = cryptoIdToNetwork(receive);
  return !!from && !!to && from.symbol !== to.symbol;
}

export type TradeableAsset = TradingCoinInfo & {
  cryptoId: CryptoId;
  contractAddress?: string;
  networkId?: NetworkSymbol;
};

export function coinInfoToTradeableAsset(
  cryptoId: CryptoId,
  coinInfo: TradingCoinInfo,
): TradeableAsset {
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  return {
    ...coinInfo,
    cryptoId,
    // A token may bear its network's ticker: only the coin itself goes by the network's own.
    symbol: (!contractAddress && network?.displaySymbol) || coinInfo.symbol.toUpperCase(),
    contractAddress,
    networkId: network?.symbol,
  };
}
