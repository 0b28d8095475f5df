import type { StakingPool, TronStakingInfo } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import { STAKING_SYMBOLS, STAKING_TYPES } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import type { NetworkSymbol, NetworkType } from '@velto-networks/core';
import { formatNetworkAmount } from '../amounts/amounts';
import { fromWei } from '../evm/units';

export const isStakingSymbol = (symbol: NetworkSymbol): boolean => STAKING_SYMBOLS.includes(symbol);
export const isStakingNetworkType = (networkType: NetworkType): boolean =>
  STAKING_TYPES.includes(networkType);

const toEther = (wei: string) => fromWei(wei).toEther();
const sumOfWei = (...amounts: string[]) => toEther(BigNumber.sum(...amounts).toFixed());

const findEverstakePool = (account: Account): StakingPool | undefined =>
  account.networkType === 'ethereum'
    ? account.misc.stakingPools?.find(({ name }) => name === 'Everstake')
    : undefined;

/** The account's position in the staking pool, in ether. */
export function getAccountEverstakeStakingPool(account: Account) {
  const pool = findEverstakePool(account);
  if (!pool) return undefined;
  const hasClaim = new BigNumber(pool.claimableAmount).gt(0);
  return {
    ...pool,
    autocompoundBalance: toEther(pool.autocompoundBalance),
    claimableAmount: toEther(pool.claimableAmount),
    depositedBalance: toEther(pool.depositedBalance),
    pendingBalance: toEther(pool.pendingBalance),
    pendingDepositedBalance: toEther(pool.pendingDepositedBalance),
    restakedReward: toEther(pool.restakedReward),
    withdrawTotalAmount: toEther(pool.withdrawTotalAmount),
    totalPendingStakeBalance: sumOfWei(pool.pendingBalance, pool.pendingDepositedBalance),
    // The pool pays a withdrawal out in one piece.
    canClaim: hasClaim && new BigNumber(pool.withdrawTotalAmount).eq(pool.claimableAmount),
  };
}

/** All that is the user's in the pool: staked, waiting to be staked, and on its way back. */
export function getEthAccountTotalStakingBalance(account: Account): string {
  const pool = findEverstakePool(account);
  if (!pool) return '0';
  return sumOfWei(
    // Holds the deposits and the rewards on them.
    pool.autocompoundBalance,
    pool.pendingBalance,
    pool.pendingDepositedBalance,
    // Holds what can be claimed.
    pool.withdrawTotalAmount,
  );
}

export function getSolAccountTotalStakingBalance(account: Account): string | null {
  const stakes = account.networkType === 'solana' ? account.misc?.solStakingAccounts : undefined;
  if (!stakes?.length) return null;
  const total = stakes.reduce(
    (sum, { stake }) => (stake ? sum.plus(stake.toString()) : sum),
    new BigNumber(0),
  );
  return formatNetworkAmount(total, account.symbol);
}

export const getTronStakingInfo = (account: Account): TronStakingInfo | undefined =>
  account.networkType === 'tron' ? account.misc?.tronResources?.stakingInfo : undefined;

export const sunToTrx = (sun: string, symbol: NetworkSymbol): string =>
  formatNetworkAmount(sun || '0', symbol);

export function getTronAccountTotalStakingBalance(account: Account): string | null {
  const info = getTronStakingInfo(account);
  return info ? sunToTrx(info.stakedBalance ?? '0', account.symbol) : null;
}

/** With what was taken back: for days it is neither staked nor in the account. */
function getTronTotal(account: Account): string | undefined {
  const info = getTronStakingInfo(account);
  if (!info) return undefined;
  const comingBack = (info.unstakingBatches ?? []).map(({ amount }) => amount);
  const sun = BigNumber.sum(info.stakedBalance ?? 0, ...comingBack);
  return sunToTrx(sun.toFixed(), account.symbol);
}

/**
 * All that is the user's and no part of the balance, in whole coins. Delegated ADA stays in the account.
 */
export function getAccountTotalStakingBalance(account: Account): string | undefined {
  switch (account.networkType) {
    case 'ethereum':
      return getEthAccountTotalStakingBalance(account);
    case 'solana':
      return getSolAccountTotalStakingBalance(account) ?? undefined;
    case 'tron':
      return getTronTotal(account);
    default:
      return undefined;
  }
}

const isFiniteNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value);

/** 0.035 is 3.5. */
export const getApyPercent = (apy: unknown): number | null =>
  isFiniteNumber(apy) ? new BigNumber(apy).times(100).decimalPlaces(2).toNumber() : null;

export const isApyAvailable = (apy: unknown): apy is number => isFiniteNumber(apy) && apy > 0;
