// Reports how the user came into staking or a vault. Attributes are read by others: they stay as they are.
import { useServices } from '@velto-common/redux-utils';
import { getStakingLimitsByNetworkSymbol } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import {
  formatNetworkAmount,
  getAccountTotalStakingBalance,
  isPositiveBalance,
  isZero,
} from '@velto-common/wallet-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { NetworkSymbol } from '@velto-networks/core';
import type { YieldAccountDestination } from './yieldRouting';

const PLACE = 'dashboard/staking-dashboard';
export type StakingNavigateFrom =
  | 'unknown'
  | `${typeof PLACE}/${
      | 'staking-inactive'
      | 'insufficient-funds'
      | 'staking-max'
      | 'staking-active'
      | 'staked-but-insufficient-funds'}`;

export function getStakingAnalyticsNavigateFrom(account: Account): StakingNavigateFrom {
  const limits = getStakingLimitsByNetworkSymbol(account.symbol);
  if (!limits) return 'unknown';
  const hasStake = isPositiveBalance(getAccountTotalStakingBalance(account));
  const available = formatNetworkAmount(account.availableBalance, account.symbol);
  const canStake = limits.MIN_AMOUNT_FOR_STAKING.lte(available);
  if (!hasStake) return `${PLACE}/${canStake ? 'staking-inactive' : 'insufficient-funds'}`;
  if (isZero(available)) return `${PLACE}/staking-max`;
  return `${PLACE}/${canStake ? 'staking-active' : 'staked-but-insufficient-funds'}`;
}

export function useStakingNavigateAnalytics() {
  const { analytics } = useServices(injectNativeAnalytics);
  return (account: Account, from: string = getStakingAnalyticsNavigateFrom(account)) =>
    analytics.report({
      type: events.stakingNavigateEvent.name,
      payload: { action: 'navigate', from, networkSymbol: account.symbol },
    });
}

export type YieldEntryDestination =
  YieldAccountDestination | 'enable-network-sheet' | 'choose-account-sheet';

export function useYieldEntryNavigationAnalytics() {
  const { analytics } = useServices(injectNativeAnalytics);
  return ({
    destination,
    item: { networkSymbol, yieldId },
    from,
  }: {
    destination: YieldEntryDestination;
    item: { networkSymbol: NetworkSymbol; yieldId?: string };
    from: 'earn-dashboard' | 'enable-network-sheet' | 'choose-account-sheet';
  }) => {
    if (destination === 'firmware-update-alert')
      analytics.report({
        type: events.yieldDepositEvent.name,
        payload: {
          action: 'continue',
          type: 'firmware-upgrade-needed-modal',
          networkSymbol,
          vaultId: yieldId,
        },
      });
    else
      analytics.report({
        type: events.yieldNavigateEvent.name,
        payload: {
          action: 'continue',
          from,
          to: destination,
          networkSymbol,
          ...(yieldId && { vaultId: yieldId }),
        },
      });
  };
}
