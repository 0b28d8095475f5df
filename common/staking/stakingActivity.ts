// Whether an account has staked anything.
import {
  isCardanoStakingActive,
  selectVisibleDeviceAccountsByNetworkSymbol,
} from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import {
  supportedCardanoNetworkSymbols,
  supportedNetworkSymbols,
  supportedTronNetworkSymbols,
} from '@velto-common/wallet-config';
import type { Account, AccountTransaction, StakeType } from '@velto-common/wallet-types';
import {
  getAccountEverstakeStakingPool,
  getAccountTotalStakingBalance,
  getTronStakingInfo,
  isPending,
  isPositiveBalance,
  signatureToStakeTypeMap,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

const supported: readonly NetworkSymbol[] = [
  ...supportedNetworkSymbols,
  ...supportedCardanoNetworkSymbols,
  ...supportedTronNetworkSymbols,
  'sol',
  'dsol',
];

export const isSupportedStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  supported.includes(symbol);

const cardanoStakeTypes: Record<string, StakeType> = {
  stake_delegation: 'stake',
  stake_registration: 'stake',
  stake_deregistration: 'unstake',
  withdrawal: 'claim',
};

/** Nothing for a payment that has nothing to do with staking. */
export function getTxStakeType({
  ethereumSpecific,
  solanaSpecific,
  cardanoSpecific,
}: AccountTransaction): StakeType | undefined {
  const methodId = ethereumSpecific?.parsedData?.methodId?.toLowerCase();
  return (
    (methodId && signatureToStakeTypeMap[methodId]) ||
    solanaSpecific?.stakeOperation?.type ||
    cardanoStakeTypes[cardanoSpecific?.subtype ?? '']
  );
}

/** What is on its way into the stake or back counts as well. */
export function isAccountStakingActive(
  account: Account | undefined,
  transactions: readonly AccountTransaction[],
): boolean {
  if (!account || !isSupportedStakingNetworkSymbol(account.symbol)) return false;
  if (account.networkType === 'cardano') return isCardanoStakingActive(account);
  if (account.networkType === 'ethereum') {
    const pool = getAccountEverstakeStakingPool(account);
    if (!pool) return false;
    const { depositedBalance, totalPendingStakeBalance, withdrawTotalAmount } = pool;
    return (
      [depositedBalance, totalPendingStakeBalance, withdrawTotalAmount].some(isPositiveBalance) ||
      (isPositiveBalance(pool.claimableAmount) && transactions.some(isPending)) ||
      pool.canClaim
    );
  }
  const isLeaving = getTronStakingInfo(account)?.unstakingBatches?.some(({ amount }) =>
    isPositiveBalance(amount),
  );
  return isPositiveBalance(getAccountTotalStakingBalance(account)) || !!isLeaving;
}

export const isAccountStakingActiveByHistory = (
  account: Account | undefined,
  transactions: readonly AccountTransaction[],
): boolean =>
  isAccountStakingActive(
    account,
    transactions.filter((transaction) => getTxStakeType(transaction) === 'claim'),
  );

export const selectHasAnyDeviceAccountsWithStaking = (
  state: RootState,
  symbol: NetworkSymbol,
): boolean =>
  selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).some((account) =>
    isAccountStakingActive(account, []),
  );
