import { selectIsTokenFiatRateDisallowed } from '@velto-common/fiat-rates';
import { useSelector } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import type { BaseCurrencyAmount } from '@velto-common/wallet-types';
import { Divider, HStack, PriceChangeBadge, Text, VStack } from '@velto-native/atoms';
import {
  AmountText,
  BaseCurrencyAmountHeaderFormatter,
  EmptyAmountSkeleton,
  useFormatters,
} from '@velto-native/formatters';
import { getFractionDigits } from '@velto-native/graph';
import { Translation } from '@velto-native/intl';
import { AssetPriceChart } from '../chart/AssetPriceChart';
import type { AssetReference } from '../price/assetTicker';
import { useAssetPrice } from '../price/useAssetPrice';
import { useAssetRoute } from './useAssetRoute';

type AssetPriceChangeProps = {
  valueChange: BaseCurrencyAmount | null;
  /** 0.05 is five per cent. */
  percentageChange: number;
};

/** How a price has moved within a week. */
export function AssetPriceChange({ valueChange, percentageChange }: AssetPriceChangeProps) {
  const { BaseCurrencyAmountFormatter } = useFormatters();
  // Some coins are worth cents, and move by fractions of them.
  const digits = valueChange ? getFractionDigits(valueChange.toNumber()) : 0;
  const change =
    valueChange &&
    BaseCurrencyAmountFormatter.format(valueChange, {
      signDisplay: 'exceptZero',
      ...(digits > 2 && { maximumFractionDigits: digits }),
    });
  return (
    <HStack alignItems="center" justifyContent="center" flexWrap="wrap" spacing="sp8">
      <PriceChangeBadge valuePercentageChange={percentageChange} />
      {change && (
        <AmountText
          variant="body-sm"
          color="contentSecondary"
          value={
            <Translation
              id="moduleAssets.assetDetailScreen.priceSection.weekChange"
              values={{ change }}
            />
          }
        />
      )}
    </HStack>
  );
}

export function AssetDetailPrice(asset: AssetReference) {
  const { price, sevenDayValueChange, sevenDayPercentageChange, isLoading } = useAssetPrice(asset);
  return (
    <VStack alignItems="center" spacing="sp4" paddingHorizontal="sp16">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id="moduleAssets.assetDetailScreen.priceSection.title" />
      </Text>
      {price ? (
        <BaseCurrencyAmountHeaderFormatter isExact value={price} testID="@asset/price" />
      ) : isLoading ? (
        <EmptyAmountSkeleton variant="headline-md" />
      ) : (
        <Text variant="headline-sm" color="contentSecondary">
          <Translation id="moduleAssets.assetDetailScreen.priceSection.unknown" />
        </Text>
      )}
      {sevenDayPercentageChange !== null && (
        <AssetPriceChange
          valueChange={sevenDayValueChange}
          percentageChange={sevenDayPercentageChange}
        />
      )}
    </VStack>
  );
}

/** Nothing for what has no market price. */
export function AssetDetailPriceSection() {
  const { networkSymbol, tokenContract } = useAssetRoute();
  const isDisallowed = useSelector((state) =>
    selectIsTokenFiatRateDisallowed(state, networkSymbol, tokenContract),
  );
  if (isDisallowed || isTestnet(networkSymbol)) return null;
  const asset = { networkSymbol, tokenContract };
  return (
    <VStack spacing="sp16">
      <VStack>
        <AssetDetailPrice {...asset} />
        <AssetPriceChart {...asset} />
      </VStack>
      <Divider style={{ flex: 0 }} />
    </VStack>
  );
}
