import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { type Query, useQueryClient } from '@tanstack/react-query';
import {
  refreshStakeDataThunk,
  selectStakingListItems,
  selectYieldPositions,
  useEarnVaults,
} from '@velto-common/earn';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useCallback, useEffect, useRef } from 'react';
import { useClaimableRewards } from '../positions/useClaimableRewards';
import { getListedVaults } from '../promo/listedVaults';
import { selectStakingPromoListSymbols } from '../promo/stakingPromoSymbols';
import { useMessageSystemEarnDashboard } from './useMessageSystemEarnDashboard';

/** Refreshes rates also for wallets that hold only bitcoin: here they are wanted. */
export function useKeepRatesFresh(): void {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(refreshStakeDataThunk());
    }, [dispatch]),
  );
}

/** Asks again for all that is missing, rates and rewards as well. */
export function useAskAgain() {
  const dispatch = useDispatch();
  const queries = useQueryClient();
  return async () => {
    dispatch(refreshStakeDataThunk());
    const missing = {
      type: 'active',
      predicate: ({ state }: Query) => state.status !== 'success',
    } as const;
    // Otherwise all would go on waiting for a server that says nothing.
    await queries.cancelQueries(missing);
    queries.refetchQueries(missing);
  };
}

/** Reports each visit once, when the vaults are there or can't be had. */
export function useReportDashboardReady(): void {
  const { analytics } = useServices(injectNativeAnalytics);
  const isFocused = useIsFocused();
  const { yieldOpportunities, isLoading } = useEarnVaults();
  const offered = useSelector(selectStakingPromoListSymbols).length;
  const staked = useSelector(selectStakingListItems).length;
  const deposited = useSelector((state) => selectYieldPositions(state, yieldOpportunities)).length;
  // A section that the maker has switched off counts for nothing.
  const hasStaking = !useMessageSystemEarnDashboard('staking').isDisabled;
  const hasVaults = !useMessageSystemEarnDashboard('yield').isDisabled;
  const payload = {
    hasClaimBanner: useClaimableRewards().length > 0,
    hasYieldPosition: hasVaults && deposited > 0,
    hasStakingPosition: hasStaking && staked > 0,
    availableVaultCount: hasVaults ? getListedVaults(yieldOpportunities).length : 0,
    availableStakingCount: hasStaking ? offered : 0,
    hasShowMore: false,
  };
  const latest = useRef(payload);
  latest.current = payload;
  const isReported = useRef(false);
  useEffect(() => {
    if (!isFocused) isReported.current = false;
    else if (!isLoading && !isReported.current) {
      isReported.current = true;
      analytics.report({ type: events.earnDashboardReadyEvent.name, payload: latest.current });
    }
  }, [isFocused, isLoading, analytics]);
}
