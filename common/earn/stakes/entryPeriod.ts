// A new stake waits before it earns. Here stands how long, and what it would bring.
import { BigNumber } from '@korvel/utils';
import { useEthereumValidatorsQueue } from '@velto-common/earn-staking-api';
import type { RootState } from '@velto-common/redux-utils';
import {
  calculateRewards,
  DAYS_TO_ADD_TO_POOL_DEFAULT,
  getDaysToAddToPool,
  getNetworkAdjustedStakingBalance,
  getStakingDataForNetwork,
  getStakingLimitsByNetworkSymbol,
  hasStakeInPendingDepositedState,
  isSupportedEthStakingNetworkSymbol,
  isSupportedSolStakingNetworkSymbol,
} from '@velto-common/staking';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { SOLANA_EPOCH_DAYS } from '@velto-networks/solana';

/** Answers nothing where a stake works at once, or nobody knows. */
export function selectEntryPeriodInDaysBySymbol(
  _state: RootState,
  symbol: NetworkSymbol | undefined,
): number | undefined {
  if (!symbol) return undefined;
  if (isSupportedEthStakingNetworkSymbol(symbol)) return DAYS_TO_ADD_TO_POOL_DEFAULT;
  return isSupportedSolStakingNetworkSymbol(symbol) ? SOLANA_EPOCH_DAYS : undefined;
}

export function useStakingEntryPeriodEstimateInDays({
  account,
  stakeTxs,
}: {
  account: Account | undefined;
  stakeTxs: readonly AccountTransaction[];
}): number {
  const timestamp = hasStakeInPendingDepositedState(account) ? stakeTxs[0]?.blockTime : undefined;
  const { data: queue } = useEthereumValidatorsQueue(
    { account, timestamp },
    { enabled: !!account && isSupportedEthStakingNetworkSymbol(account.symbol) },
  );
  if (account && isSupportedSolStakingNetworkSymbol(account.symbol)) return SOLANA_EPOCH_DAYS;
  return getDaysToAddToPool(stakeTxs, queue) ?? DAYS_TO_ADD_TO_POOL_DEFAULT;
}

/** Sums what all accounts that have enough to stake would earn in a year. */
export const getPotentialStakingRewards = (accounts: readonly Account[], apy: number): BigNumber =>
  accounts.reduce((sum, account) => {
    const limits = getStakingLimitsByNetworkSymbol(account.symbol);
    if (!limits?.MIN_AMOUNT_FOR_STAKING.lte(account.formattedBalance)) return sum;
    const staked = getStakingDataForNetwork(account)?.depositedBalance || '0';
    const total = new BigNumber(staked).plus(account.formattedBalance);
    return sum.plus(calculateRewards(getNetworkAdjustedStakingBalance(total, account), apy));
  }, new BigNumber(0));
