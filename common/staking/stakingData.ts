// An account's stake in one shape for all networks, and what follows from it.
import { BigNumber, type BigNumberValue, exhaustive } from '@korvel/utils';
import {
  CARDANO_EPOCH_DAYS,
  CARDANO_STAKING_REGISTRATION_DEPOSIT,
} from '@velto-common/wallet-constants';
import type { Account } from '@velto-common/wallet-types';
import {
  formatNetworkAmount,
  getAccountEverstakeStakingPool,
  getTronAccountTotalStakingBalance,
  isPositiveBalance,
} from '@velto-common/wallet-utils';
import type { NetworkType } from '@velto-networks/core';
import { SOLANA_EPOCH_DAYS } from '@velto-networks/solana';
import { secondsToDays, TRON_UNFREEZE_DELAY_DAYS, UNSTAKING_ETH_PERIOD } from './constants';
import { getSolStakingAccountsInfo } from './solana';
import { getTronStakingRewards, getTronUnstakingBalance } from './tron';

/** In whole coins; an empty text where a network has no such thing. */
export type NetworkStakingData = {
  /** Can be unstaked. */
  autocompoundBalance: string;
  claimableAmount: string;
  /** Earns. */
  depositedBalance: string;
  pendingBalance: string;
  pendingDepositedBalance: string;
  /** Doesn't earn yet. */
  totalPendingStakeBalance: string;
  restakedReward: string;
  /** On its way back. */
  withdrawTotalAmount: string;
  canClaim: boolean;
};

const NOTHING: NetworkStakingData = {
  autocompoundBalance: '',
  claimableAmount: '',
  depositedBalance: '',
  pendingBalance: '',
  pendingDepositedBalance: '',
  totalPendingStakeBalance: '',
  restakedReward: '',
  withdrawTotalAmount: '',
  canClaim: false,
};

function getSolanaData(account: Account): NetworkStakingData {
  const info = getSolStakingAccountsInfo(account);
  return {
    ...NOTHING,
    autocompoundBalance: info.solStakedBalance,
    depositedBalance: info.solStakedBalance,
    claimableAmount: info.solClaimableBalance,
    totalPendingStakeBalance: info.solPendingStakeBalance,
    withdrawTotalAmount: info.solPendingUnstakeBalance,
    canClaim: info.canClaimSol,
  };
}

/** The whole balance is delegated, and counts as pending until the first rewards come. */
function getCardanoData(account: Extract<Account, { networkType: 'cardano' }>): NetworkStakingData {
  const { isActive, rewards } = account.misc.staking;
  const delegated = isActive ? account.formattedBalance : '';
  const canClaim = isPositiveBalance(rewards);
  return {
    ...NOTHING,
    autocompoundBalance: delegated,
    depositedBalance: canClaim ? delegated : '',
    totalPendingStakeBalance: canClaim ? '' : delegated,
    restakedReward: formatNetworkAmount(rewards, account.symbol),
    canClaim,
  };
}

function getTronData(account: Account): NetworkStakingData {
  const staked = getTronAccountTotalStakingBalance(account) ?? '';
  return {
    ...NOTHING,
    autocompoundBalance: staked,
    depositedBalance: staked,
    restakedReward: getTronStakingRewards(account),
    withdrawTotalAmount: getTronUnstakingBalance(account),
  };
}

export function getStakingDataForNetwork(
  account: Account | undefined,
): NetworkStakingData | undefined {
  switch (account?.networkType) {
    case 'ethereum':
      return getAccountEverstakeStakingPool(account);
    case 'solana':
      return getSolanaData(account);
    case 'cardano':
      return getCardanoData(account);
    case 'tron':
      return getTronData(account);
    case 'bitcoin':
    case 'ripple':
    case 'stellar':
    case undefined:
      return undefined;
    default:
      return exhaustive(account);
  }
}

export function getUnstakingPeriodInDays(
  networkType: NetworkType,
  { withdrawTime, exitTime }: { withdrawTime?: unknown; exitTime?: unknown } = {},
): number {
  switch (networkType) {
    case 'solana':
      return SOLANA_EPOCH_DAYS;
    case 'cardano':
      return CARDANO_EPOCH_DAYS;
    case 'tron':
      return TRON_UNFREEZE_DELAY_DAYS;
    default:
      return typeof withdrawTime === 'number' && typeof exitTime === 'number'
        ? secondsToDays(withdrawTime + exitTime)
        : UNSTAKING_ETH_PERIOD;
  }
}

/** What an amount earns in a year, in the same unit. The rate is in percent. */
export const calculateRewards = (amount: BigNumberValue, apy: number): string => {
  const rewards = new BigNumber(amount).times(apy).div(100);
  return rewards.isFinite() ? rewards.toFixed() : '0';
};

/** Cardano keeps a deposit back when an account stakes for the first time. */
export function getNetworkAdjustedStakingBalance(amount: BigNumberValue, account: Account): string {
  const balance = new BigNumber(amount);
  const isNew = account.networkType === 'cardano' && !account.misc.staking.isActive;
  return BigNumber.max(
    isNew ? balance.minus(CARDANO_STAKING_REGISTRATION_DEPOSIT) : balance,
    0,
  ).toFixed();
}
