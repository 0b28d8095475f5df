// Amounts of the engine are whole numbers of the network's smallest unit, as texts.
import { BigNumber, type BigNumberValue, exhaustive } from '@korvel/utils';
import { getStakingLimitsByNetworkSymbol } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { networkAmountToSmallestUnit } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { STAKING_OPERATION_ERROR_CODES, StakingAdapterError } from './adapterError';
import {
  type StakingAmount,
  type StakingOperation,
  type StakingPosition,
  type StakingProductLimits,
  stakingAmountSchema,
  stakingProductLimitsSchema,
} from './schemas';

/** What an operation accepts: nothing where the least is more than the most. */
export type StakingAmountBounds = { min: StakingAmount; max: StakingAmount };

export const toStakingAmount = (value: BigNumberValue): StakingAmount =>
  stakingAmountSchema.parse(new BigNumber(value).integerValue(BigNumber.ROUND_HALF_UP).toFixed());

/** The other rules of staking count in whole coins, and write nothing where a network has no such thing. */
export const fromWholeCoins = (
  amount: string,
  { symbol }: Pick<Account, 'symbol'>,
): StakingAmount => toStakingAmount(networkAmountToSmallestUnit(amount || '0', symbol));

export function getProductLimits(symbol: NetworkSymbol): StakingProductLimits {
  const limits = getStakingLimitsByNetworkSymbol(symbol);
  if (!limits) throw new Error(`Nothing can be staked on ${symbol}`);
  const read = (amount: BigNumber) => fromWholeCoins(amount.toFixed(), { symbol });
  return stakingProductLimitsSchema.parse({
    minStakeAmount: read(limits.MIN_AMOUNT_FOR_STAKING),
    maxStakeAmount: read(limits.MAX_AMOUNT_FOR_STAKING),
    minWithdrawalAmount: read(limits.MIN_FOR_WITHDRAWALS),
    feeBufferBalance: read(limits.MIN_BALANCE_FOR_FEE_BUFFER),
    minBalanceForStaking: read(limits.MIN_BALANCE_FOR_STAKING),
    minStakeAmountForDashboard: read(limits.MIN_AMOUNT_FOR_STAKING_DASHBOARD),
  });
}

export const ZERO_STAKING_AMOUNT = toStakingAmount(0);
export const SMALLEST_STAKING_AMOUNT = toStakingAmount(1);
export const NO_STAKING_AMOUNT_BOUNDS: StakingAmountBounds = {
  min: SMALLEST_STAKING_AMOUNT,
  max: ZERO_STAKING_AMOUNT,
};

export const isPositiveStakingAmount = (amount: StakingAmount): boolean =>
  new BigNumber(amount).gt(0);

export const sumStakingAmounts = (amounts: readonly StakingAmount[]): StakingAmount =>
  toStakingAmount(amounts.reduce((sum, amount) => sum.plus(amount), new BigNumber(0)));

const without = (balance: string, kept: StakingAmount) =>
  BigNumber.max(new BigNumber(balance).minus(kept), 0);

/** Something stays for fees, and of a large balance for taking the stake back as well. */
export function getMaxStakeAmount(balance: string, limits: StakingProductLimits): StakingAmount {
  const afterFees = without(balance, limits.feeBufferBalance);
  const most = afterFees.gt(limits.minBalanceForStaking)
    ? without(balance, limits.minWithdrawalAmount)
    : afterFees;
  return toStakingAmount(BigNumber.min(most, limits.maxStakeAmount));
}

export type StakingPositionStatus = 'active' | 'activating' | 'deactivating' | 'inactive';

export function getStakingPositionStatus({
  balances,
}: Pick<StakingPosition, 'balances'>): StakingPositionStatus {
  if (isPositiveStakingAmount(balances.staked)) return 'active';
  if (isPositiveStakingAmount(balances.pending)) return 'activating';
  return [balances.unstaking, balances.withdrawable].some(isPositiveStakingAmount)
    ? 'deactivating'
    : 'inactive';
}

export type StakingBoundsQuestion = {
  account: Account;
  position?: StakingPosition | null;
  operation: StakingOperation;
};

/** The rule of products that are staked into, and taken out of in two steps. */
export const createStandardBounds =
  (limits: StakingProductLimits) =>
  ({ account, position, operation }: StakingBoundsQuestion): StakingAmountBounds => {
    const isOffered = position?.operations.includes(operation);
    switch (operation) {
      case 'stake':
        return { min: limits.minStakeAmount, max: getMaxStakeAmount(account.balance, limits) };
      case 'unstake':
        return isOffered && position
          ? { min: SMALLEST_STAKING_AMOUNT, max: position.balances.staked }
          : NO_STAKING_AMOUNT_BOUNDS;
      case 'withdraw':
        return isOffered && position
          ? { min: position.balances.withdrawable, max: position.balances.withdrawable }
          : NO_STAKING_AMOUNT_BOUNDS;
      case 'claim':
      case 'vote':
      case 'redelegate':
        throw new StakingAdapterError(STAKING_OPERATION_ERROR_CODES.notSupported);
      default:
        return exhaustive(operation);
    }
  };

const refuse = async (): Promise<never> => {
  throw new StakingAdapterError(STAKING_OPERATION_ERROR_CODES.notImplemented);
};

/** Nothing is signed through the engine: the stake forms have commands of their own. */
export const createUnimplementedStakingOperations = () => ({
  planOperation: refuse,
  composeStep: refuse,
  signStep: refuse,
  broadcastStep: refuse,
});
