import type { AssetDiff, AssetExposure } from '@velto-common/tx-simulation';
import { isNetworkSymbol } from '@velto-common/wallet-config';
import { IconCircle } from '@velto-native/atoms';
import { TokenIcon } from '@velto-native/icons';
import type { Network } from '@velto-networks/core';

type SimulatedAsset = Pick<AssetDiff, 'asset' | 'asset_type'>;

type EvmTxSimulationAssetIconProps = {
  assetDiff?: SimulatedAsset;
  assetExposure?: Pick<AssetExposure, 'asset' | 'asset_type'>;
  /** Of the transaction. */
  network: Network;
};

export function EvmTxSimulationAssetIcon({
  assetDiff,
  assetExposure,
  network,
}: EvmTxSimulationAssetIconProps) {
  const { asset_type, asset } = assetDiff ?? assetExposure ?? {};
  const { symbol, address } = asset ?? {};
  const coin = symbol?.toLowerCase() ?? '';
  if (asset_type === 'NATIVE' && isNetworkSymbol(coin))
    return <TokenIcon networkSymbol={coin} tokenSymbol={coin} size="small" />;
  if (symbol && address && network.coingeckoId)
    return (
      <TokenIcon
        networkSymbol={network.symbol}
        contractAddress={address.toLowerCase()}
        tokenSymbol={symbol}
        size="small"
        showNetworkIcon
      />
    );
  return <IconCircle name="coins" size={32} />;
}
