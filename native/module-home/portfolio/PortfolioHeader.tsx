import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectFailedNetworks } from '@velto-common/assets';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { selectCurrentFiatRates } from '@velto-common/fiat-rates';
import { createWeakMapSelector, type RootState, useSelector } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { getFiatRateKey, isPositiveBalance } from '@velto-common/wallet-utils';
import { WithoutPrice } from '@velto-native/assets';
import { Box, Text, VStack } from '@velto-native/atoms';
import { selectSelectedDeviceTotalFiatBalance } from '@velto-native/device';
import {
  GraphBaseCurrencyBalance,
  portfolioGraphAtoms,
  selectPortfolioGraphError,
  selectPortfolioGraphIsLoading,
} from '@velto-native/graph';
import { Translation } from '@velto-native/intl';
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
  (accounts, rates, baseCurrency) => {
    const coins = [...new Set(accounts.map(({ symbol }) => symbol))];
    // Mostly there are none, and no balance has to be looked at.
    return coins
      .filter((coin) => !isTestnet(coin) && !rates[getFiatRateKey(coin, baseCurrency)]?.rate)
      .filter((coin) =>
        accounts.some(({ symbol, balance }) => symbol === coin && isPositiveBalance(balance)),
      );
  },
);

/** Accounts are still being found, or a price has been asked for the first time: any sum would be wrong. */
export const selectIsTotalAwaited = (state: RootState): boolean => {
  if (selectHasRunningDiscovery(state)) return true;
  const rates = selectCurrentFiatRates(state);
  return selectCoinsWithoutPrice(state).some((symbol) => {
    const rate = rates[getFiatRateKey(symbol, selectBaseCurrency(state))];
    return !rate || (rate.isLoading && !rate.error);
  });
};

/** Coins and tokens that the total leaves out. */
export function CoinsWithoutPrice() {
  const coins = useSelector(selectCoinsWithoutPrice);
  const isAwaited = useSelector(selectIsTotalAwaited);
  return isAwaited ? null : <WithoutPrice coins={coins} textAlign="center" />;
}

/** No price is known at all, or no account could be read, so that a sum would be zero and a lie. */
export function useIsTotalUnknown(): boolean {
  const total = useSelector(selectSelectedDeviceTotalFiatBalance);
  const hasWithoutPrice = useSelector(selectCoinsWithoutPrice).length > 0;
  const hasFailed = !useSelector(selectFailedNetworks).every(isTestnet);
  return !total || ((hasWithoutPrice || hasFailed) && total.isZero());
}

/** The sum is known before its history is, which doesn't hold it back. */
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
  const isAwaited = useSelector(selectIsTotalAwaited);
  if (!hasAccounts && !isGraphLoading && !isAwaited) return null;
  return (
    <VStack spacing="sp4" paddingHorizontal="sp16">
      <Box alignItems="center">
        <PortfolioHeaderContent isLoading={isAwaited} />
      </Box>
      <CoinsWithoutPrice />
    </VStack>
  );
}
