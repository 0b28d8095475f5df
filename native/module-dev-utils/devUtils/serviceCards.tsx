// Which servers trading and earning ask.
import { useNavigation } from '@react-navigation/native';
import {
  selectEarnStakingWorkerBaseUrl,
  selectEarnYieldWorkerBaseUrl,
  setEarnStakingWorkerEnvironment,
  setEarnWorkerEnvironment,
} from '@velto-common/app-settings';
import {
  defaultEarnStakingWorkerBaseUrl,
  defaultEarnYieldWorkerBaseUrl,
  earnStakingWorkerBaseUrl,
  earnStakingWorkerBaseUrls,
  earnYieldWorkerBaseUrl,
  earnYieldWorkerBaseUrls,
} from '@velto-common/earn-staking-api';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  selectTradingEnvironment,
  type TradingEnvironment,
  tradingActions,
  tradingServers,
} from '@velto-common/trading';
import { Button, ButtonPair, Select } from '@velto-native/atoms';
import { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
import { DevCard } from './DevCard';

/**
 * Uses each string as both value and label. The type parameter keeps the literal union, so
 * onSelectItem receives one of the listed values and not just a string.
 */
const toItems = <Value extends string>(values: readonly Value[]) =>
  values.map((value) => ({ value, label: value }));

/**
 * Object.keys is typed as string[], hence the cast. A server added to tradingServers turns up in
 * the list by itself.
 */
const environments = toItems(Object.keys(tradingServers) as TradingEnvironment[]);

function TradingDeeplinks() {
  const navigation = useNavigation();
  // Returns a handler instead of navigating at once, so open('buy') can be called while rendering.
  // With pop, the stack goes back to tabs that are already open rather than putting a second copy
  // on top. Note that the button for swapping passes 'exchange'.
  const open = (tradingType: 'buy' | 'exchange') => () =>
    navigation.navigate(
      RootStackRoutes.AppTabs,
      { screen: AppTabsRoutes.Trading, params: { tradingType } },
      { pop: true },
    );
  return (
    <ButtonPair>
      <Button
        intent="neutral"
        priority="secondary"
        onPress={open('buy')}
        testID="@dev-utils/trading/buy"
      >
        Go to Buy
      </Button>
      <Button
        intent="neutral"
        priority="secondary"
        onPress={open('exchange')}
        testID="@dev-utils/trading/swap"
      >
        Go to Swap
      </Button>
    </ButtonPair>
  );
}

/**
 * The environment lives in the store alone: the choice is dispatched and comes back through the
 * selector.
 */
export function TradingCard() {
  const dispatch = useDispatch();
  return (
    <DevCard title="Trading">
      <Select
        title="Environment"
        items={environments}
        value={useSelector(selectTradingEnvironment)}
        onSelectItem={(name) => dispatch(tradingActions.setTradingEnvironment(name))}
        testID="@dev-utils/trading/environment"
      />
      <TradingDeeplinks />
    </DevCard>
  );
}

/** Both are kept for the next start, and asked from now on. */
export function EarnCard() {
  // A URL that was not chosen yet is null or undefined in the store, and the default is shown in
  // its place without being stored.
  const dispatch = useDispatch();
  return (
    <DevCard title="Earn">
      <Select
        title="Yield worker base URL"
        items={toItems(earnYieldWorkerBaseUrls)}
        value={useSelector(selectEarnYieldWorkerBaseUrl) ?? defaultEarnYieldWorkerBaseUrl}
        onSelectItem={(url) => {
          // The store feeds the Select, and the set call below hands the same URL to the holder
          // imported from the API package. Both are needed: with one left out, the shown URL and
          // the one in the holder would differ.
          dispatch(setEarnWorkerEnvironment(url));
          earnYieldWorkerBaseUrl.set(url);
        }}
        testID="@dev-utils/earn/yield"
      />
      <Select
        title="Staking worker base URL"
        items={toItems(earnStakingWorkerBaseUrls)}
        value={useSelector(selectEarnStakingWorkerBaseUrl) ?? defaultEarnStakingWorkerBaseUrl}
        onSelectItem={(url) => {
          // The same pair of steps for staking, with its own action and holder, so the two workers
          // can be switched independently.
          dispatch(setEarnStakingWorkerEnvironment(url));
          earnStakingWorkerBaseUrl.set(url);
        }}
        testID="@dev-utils/earn/staking"
      />
    </DevCard>
  );
}
