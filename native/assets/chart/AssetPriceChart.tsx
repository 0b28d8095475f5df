import { useSelector } from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { Box, Loader, SegmentedControl, Text, VStack } from '@velto-native/atoms';
import {
  GraphExtremesProvider,
  type GraphPoint,
  LineChart,
  TimeSwitchItem,
  timeSwitchItems,
  useGraphGestureHandlers,
} from '@velto-native/graph';
import { Translation, useTranslate } from '@velto-native/intl';
import { useAtom } from 'jotai';
import { type ReactNode, useCallback, useMemo } from 'react';
import { useAssetReports } from '../detail/useAssetReports';
import { type AssetReference, getAssetTicker } from '../price/assetTicker';
import {
  type AssetPriceChartRange,
  assetPriceChartRangeAtom,
  selectedPricePointAtom,
  useAssetPriceHistoryQuery,
} from '../price/priceHistory';
import { GraphTooltip } from './GraphTooltip';

export const priceChartGraphStyle = { height: 258, width: '100%' } as const;

export function AssetPriceChartRangeSelector() {
  const [range, setRange] = useAtom(assetPriceChartRangeAtom);
  const { rangeChosen } = useAssetReports();
  const choose = (chosen: AssetPriceChartRange) => {
    if (chosen !== range) rangeChosen(chosen);
    setRange(chosen);
  };
  return (
    <SegmentedControl<AssetPriceChartRange>
      isCompact
      testID="@asset/price-range"
      options={timeSwitchItems.map(({ key, translationId }) => ({
        label: <TimeSwitchItem translationId={translationId} isSelected={key === range} />,
        value: key as AssetPriceChartRange,
      }))}
      selectedValue={range}
      onValueChange={choose}
    />
  );
}

/** Stands where the line would be. */
export const PriceChartNote = ({ children }: { children: ReactNode }) => (
  <Box alignItems="center" justifyContent="center" padding="sp32" style={priceChartGraphStyle}>
    <Text variant="body-sm" color="contentSecondary" textAlign="center">
      {children}
    </Text>
  </Box>
);

/** What one coin or token was worth on the market. */
export function AssetPriceChart(asset: AssetReference) {
  const { networkSymbol, tokenContract } = asset;
  const { translate } = useTranslate();
  const fiatCurrency = useSelector(selectBaseCurrency);
  const [range] = useAtom(assetPriceChartRangeAtom);
  const { data, isLoading } = useAssetPriceHistoryQuery({
    ticker: getAssetTicker({ networkSymbol, tokenContract }),
    fiatCurrency,
    range,
  });
  const points = useMemo(
    () => (data ?? []).map(({ timestamp, price }) => ({ date: new Date(timestamp), value: price })),
    [data],
  );
  const { setSelectedPoint, handleGestureEnd } = useGraphGestureHandlers(selectedPricePointAtom);
  const onPointSelected = useCallback(
    ({ date, value }: GraphPoint) => setSelectedPoint({ timestamp: date.getTime(), price: value }),
    [setSelectedPoint],
  );
  return (
    <VStack spacing="sp8">
      {isLoading && (
        <Box alignItems="center" justifyContent="center" style={priceChartGraphStyle}>
          <Loader />
        </Box>
      )}
      {!isLoading && points.length < 2 && (
        <PriceChartNote>
          <Translation id="moduleAssets.assetDetailScreen.priceSection.noHistory" />
        </PriceChartNote>
      )}
      {points.length > 1 && (
        // Prices are no secret: they show also while amounts are hidden.
        <GraphExtremesProvider points={points}>
          <LineChart
            points={points}
            height={priceChartGraphStyle.height}
            onPointSelected={onPointSelected}
            onGestureEnd={handleGestureEnd}
            renderTooltip={renderTooltip}
            accessibilityLabel={translate('moduleAssets.assetDetailScreen.priceSection.line')}
          />
        </GraphExtremesProvider>
      )}
      <Box paddingHorizontal="sp16">
        <AssetPriceChartRangeSelector />
      </Box>
    </VStack>
  );
}

const renderTooltip = (point: GraphPoint, place: { x: number; width: number }) => (
  <GraphTooltip point={point} {...place} />
);
