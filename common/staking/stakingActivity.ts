// Whether an account has staked anything.
import {
  isCardanoStakingActive,
  selectVisibleDeviceAccountsByNetworkSymbol,
} from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import type { Account, AccountTransaction, StakeType } from '@velto-common/wallet-types';
import { isPending, isPositiveBalance, isStakingSymbol } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { subtypeToStakeTypeMap } from './cardano';
import { getSignatureByEthereumDataHex, signatureToStakeTypeMap } from './poolCalls';
import { getStakingDataForNetwork } from './stakingData';

export const isSupportedStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  isStakingSymbol(symbol);

/** Nothing for a payment that has nothing to do with staking. */
export function getTxStakeType({
  ethereumSpecific,
  solanaSpecific,
  cardanoSpecific,
}: AccountTransaction): StakeType | undefined {
  const { parsedData, data } = ethereumSpecific ?? {};
  // What was sent a moment ago isn't parsed by any backend yet.
  const methodId = parsedData?.methodId?.toLowerCase() ?? getSignatureByEthereumDataHex(data ?? '');
  return (
    (methodId && signatureToStakeTypeMap[methodId]) ||
    solanaSpecific?.stakeOperation?.type ||
    subtypeToStakeTypeMap[cardanoSpecific?.subtype ?? '']
  );
}

/** What is on its way into the stake or back counts as well. */
export function isAccountStakingActive(
  account: Account | undefined,
  transactions: readonly AccountTransaction[],
): boolean {
  if (!account || !isStakingSymbol(account.symbol)) return false;
  if (account.networkType === 'cardano') return isCardanoStakingActive(account);
  const data = getStakingDataForNetwork(account);
  if (!data) return false;
  const { depositedBalance, totalPendingStakeBalance, withdrawTotalAmount } = data;
  return (
    [depositedBalance, totalPendingStakeBalance, withdrawTotalAmount].some(isPositiveBalance) ||
    (isPositiveBalance(data.claimableAmount) && transactions.some(isPending)) ||
    data.canClaim
  );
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
