import type { AssetDiff, AssetExposure } from '@velto-common/tx-simulation';
import { isNetworkSymbol } from '@velto-common/wallet-config';
import { HStack, IconCircle, Text, VStack } from '@velto-native/atoms';
import { DiscreetAmountText, useFormatters } from '@velto-native/formatters';
import { TokenIcon } from '@velto-native/icons';
import type { ColorToken } from '@velto-native/theme';
import type { Network } from '@velto-networks/core';
import type { ReactNode } from 'react';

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

type EvmTxSimulationAssetAmountProps = {
  summary: string;
  summaryColor: ColorToken;
  /** US dollars, whatever the user counts in: the service knows no other currency. */
  fiatAmount?: string;
  fiatSign?: string;
};

export function EvmTxSimulationAssetAmount({
  summary,
  summaryColor,
  fiatAmount,
  fiatSign = '',
}: EvmTxSimulationAssetAmountProps) {
  const { BaseCurrencyAmountFormatter } = useFormatters();
  return (
    <HStack flex={1} spacing="sp8" alignItems="center">
      <Text variant="body-md-strong" color={summaryColor} style={{ flex: 1 }}>
        {summary}
      </Text>
      {fiatAmount && (
        <DiscreetAmountText
          color="contentSecondary"
          discreetMode="disabled"
          value={`${fiatSign}${BaseCurrencyAmountFormatter.format(fiatAmount, { currency: 'USD' })}`}
        />
      )}
    </HStack>
  );
}

type InfoItem = { key: string; label: ReactNode; value: ReactNode };
type InfoItemsProps = { items: readonly InfoItem[] };

const isEmpty = (value: ReactNode) =>
  value === undefined || value === null || value === '' || value === false;
const listFilled = (items: readonly InfoItem[]) => items.filter(({ value }) => !isEmpty(value));

/** Each label above its value. */
export const EvmTxSimulationStackedInfoItems = ({ items }: InfoItemsProps) => (
  <VStack spacing="sp12">
    {listFilled(items).map(({ key, label, value }) => (
      <VStack key={key} spacing="sp4">
        <Text variant="body-sm" color="contentSecondary">
          {label}
        </Text>
        {typeof value === 'string' ? <Text variant="body-sm">{value}</Text> : value}
      </VStack>
    ))}
  </VStack>
);

/** Each label beside its value. */
export const EvmTxSimulationRowInfoItems = ({ items }: InfoItemsProps) => (
  <VStack spacing="sp12">
    {listFilled(items).map(({ key, label, value }) => (
      <HStack key={key} spacing="sp8" justifyContent="space-between">
        <Text variant="body-sm" color="contentSecondary" style={{ flex: 1 }}>
          {label}
        </Text>
        <Text variant="body-sm" textAlign="right" style={{ flex: 1 }}>
          {value}
        </Text>
      </HStack>
    ))}
  </VStack>
);
