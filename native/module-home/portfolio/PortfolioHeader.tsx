import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { selectCurrentFiatRates } from '@velto-common/fiat-rates';
import { createWeakMapSelector, type RootState, useSelector } from '@velto-common/redux-utils';
import { getNetwork, isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { getFiatRateKey, isPositiveBalance } from '@velto-common/wallet-utils';
import { Box, Text, VStack } from '@velto-native/atoms';
import { selectSelectedDeviceTotalFiatBalance } from '@velto-native/device';
import {
  GraphBaseCurrencyBalance,
  portfolioGraphAtoms,
  selectPortfolioGraphError,
  selectPortfolioGraphIsLoading,
} from '@velto-native/graph';
import { Translation, useIntl } from '@velto-native/intl';
import {
  selectHasDeviceHistoryEnabledAccounts,
  selectHasPortfolioGraphAccounts,
} from './graphSelectors';

const {
  selectedPointFiatValueAtom,
  selectedPointTimestampAtom,
  referencePointAtom,
  percentageChangeAtom,
  isGestureActiveAtom,
} = portfolioGraphAtoms;

/** The total says nothing of these coins. */
const selectCoinsWithoutPrice = createWeakMapSelector.withTypes<RootState>()(
  [selectVisibleDeviceAccounts, selectCurrentFiatRates, selectBaseCurrency],
  (accounts, rates, baseCurrency) => [
    ...new Set(
      accounts
        .filter(({ symbol, balance }) => !isTestnet(symbol) && isPositiveBalance(balance))
        .map(({ symbol }) => symbol)
        .filter((symbol) => !rates[getFiatRateKey(symbol, baseCurrency)]?.rate),
    ),
  ],
);

/** Which coins the total leaves out, so that nobody misses them. */
export function CoinsWithoutPrice() {
  const { formatList } = useIntl();
  const coins = useSelector(selectCoinsWithoutPrice);
  const isSearching = useSelector(selectHasRunningDiscovery);
  if (!coins.length || isSearching) return null;
  return (
    <Text variant="body-sm" color="contentSecondary" textAlign="center">
      <Translation
        id="moduleHome.withoutPrice"
        values={{ coins: formatList(coins.map((symbol) => getNetwork(symbol).name)) }}
      />
    </Text>
  );
}

/** No price is known at all, so that a sum would be zero and a lie. */
export function useIsTotalUnknown(): boolean {
  const total = useSelector(selectSelectedDeviceTotalFiatBalance);
  const isPartlyKnown = useSelector(selectCoinsWithoutPrice).length > 0;
  return !total || (isPartlyKnown && total.isZero());
}

/** The sum is known before its history is: only accounts that are still being found hold it back. */
export function PortfolioHeaderContent({ isLoading }: { isLoading: boolean }) {
  const hasHistory = useSelector(selectHasDeviceHistoryEnabledAccounts);
  const hasFailed = useSelector(selectPortfolioGraphError) !== undefined;
  const total = useSelector(selectSelectedDeviceTotalFiatBalance);
  const isUnknown = useIsTotalUnknown();
  if (isUnknown && !isLoading)
    return (
      <Text variant="headline-md" color="contentSecondary" textAlign="center">
        <Translation id="moduleHome.unknownTotal" />
      </Text>
    );
  return (
    <GraphBaseCurrencyBalance
      selectedPointFiatValueAtom={selectedPointFiatValueAtom}
      selectedPointTimestampAtom={selectedPointTimestampAtom}
      referencePointAtom={referencePointAtom}
      percentageChangeAtom={percentageChangeAtom}
      isGestureActiveAtom={isGestureActiveAtom}
      showChange={hasHistory && !hasFailed}
      isLoading={isLoading}
      totalBaseCurrencyBalance={total}
    />
  );
}

export function PortfolioHeader() {
  const hasAccounts = useSelector(selectHasPortfolioGraphAccounts);
  const isGraphLoading = useSelector(selectPortfolioGraphIsLoading);
  const isSearching = useSelector(selectHasRunningDiscovery);
  if (!hasAccounts && !isGraphLoading && !isSearching) return null;
  return (
    <VStack spacing="sp4" paddingHorizontal="sp16">
      <Box alignItems="center">
        <PortfolioHeaderContent isLoading={isSearching} />
      </Box>
      <CoinsWithoutPrice />
    </VStack>
  );
}
