import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, Text, VStack } from '@velto-native/atoms';
import {
  Graph,
  getPortfolioGraphInstanceId,
  portfolioGraphAtoms,
  selectPortfolioGraphError,
  selectPortfolioGraphIsLoading,
  selectPortfolioGraphTimeframe,
  setPortfolioGraphTimeframe,
  type TimeframeHours,
  TimeSwitch,
  timeSwitchItems,
  useGraph,
  useGraphGestureHandlers,
} from '@velto-native/graph';
import { Translation } from '@velto-native/intl';
import { useIsDiscoveryDurationTooLong } from '@velto-native/wallet-core';
import { useAtomValue } from 'jotai';
import { memo, type Ref, useImperativeHandle } from 'react';
import {
  selectDeviceHistoryIgnoredNetworksString,
  selectHasDeviceHistoryEnabledAccounts,
  selectPortfolioGraphItems,
} from './graphSelectors';
import { PortfolioHeader } from './PortfolioHeader';

type RefetchGraph = (options: { forceRefetch: boolean }) => Promise<void>;
export type PortfolioGraphHandle = { refetchGraph: RefetchGraph };

const useIsGraphShown = () => {
  const hasHistory = useSelector(selectHasDeviceHistoryEnabledAccounts);
  const isSearching = useSelector(selectHasRunningDiscovery);
  return hasHistory || isSearching;
};

function PortfolioLineGraph({ refetchGraph }: { refetchGraph: RefetchGraph }) {
  const points = useAtomValue(portfolioGraphAtoms.graphPointsAtom);
  const isLoading = useSelector(selectPortfolioGraphIsLoading);
  const isSearching = useSelector(selectHasRunningDiscovery);
  const error = useSelector(selectPortfolioGraphError);
  const loadingTakesLongerThanExpected = useIsDiscoveryDurationTooLong();
  const { setSelectedPoint, handleGestureEnd } = useGraphGestureHandlers(
    portfolioGraphAtoms.selectedPointAtom,
  );
  if (!useIsGraphShown()) return null;
  return (
    <Graph
      points={points}
      loading={isLoading || isSearching}
      loadingTakesLongerThanExpected={loadingTakesLongerThanExpected}
      onPointSelected={setSelectedPoint}
      onGestureEnd={handleGestureEnd}
      error={error}
      onTryAgain={() => refetchGraph({ forceRefetch: true })}
    />
  );
}

export const IgnoredNetworksBanner = memo(function IgnoredNetworksBanner() {
  const networksString = useSelector(selectDeviceHistoryIgnoredNetworksString);
  if (!networksString) return null;
  return (
    <Text
      variant="body-sm"
      color="contentSecondary"
      textAlign="center"
      style={{ paddingHorizontal: 16 }}
    >
      <Translation id="moduleHome.graphIgnoredNetworks" values={{ networksString }} />
    </Text>
  );
});

export function PortfolioGraphTimeSwitch() {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const selected = useSelector(selectPortfolioGraphTimeframe);
  if (!useIsGraphShown()) return null;
  const select = (timeframeHours: TimeframeHours) => {
    if (timeframeHours === selected) return;
    dispatch(setPortfolioGraphTimeframe({ timeframeHours }));
    const item = timeSwitchItems.find(
      ({ valueBackInHours }) => valueBackInHours === timeframeHours,
    );
    if (item)
      analytics.report({
        type: events.watchPortfolioTimeframeChangeEvent.name,
        payload: { timeframe: item.key },
      });
  };
  return (
    <Box paddingHorizontal="sp16">
      <TimeSwitch selectedTimeFrame={selected} onSelectTimeFrame={select} />
    </Box>
  );
}

/** What the wallet was worth over time. */
export function PortfolioGraph({ ref }: { ref?: Ref<PortfolioGraphHandle> }) {
  const accounts = useSelector(selectPortfolioGraphItems);
  const timeframeHours = useSelector(selectPortfolioGraphTimeframe);
  const refetchGraph = useGraph({ id: getPortfolioGraphInstanceId(), accounts, timeframeHours });
  useImperativeHandle(ref, () => ({ refetchGraph }), [refetchGraph]);
  return (
    <VStack spacing="sp8">
      <PortfolioHeader />
      <PortfolioLineGraph refetchGraph={refetchGraph} />
      <IgnoredNetworksBanner />
      <PortfolioGraphTimeSwitch />
    </VStack>
  );
}
