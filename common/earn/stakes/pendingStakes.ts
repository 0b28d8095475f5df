// EVM backends tell of balances and stakes as the last block left them. What was sent since is counted here. A payment
// whose answer got lost doesn't count: it may never have been sent, and the next one takes its place.
import { BigNumber } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import { selectPendingPayments } from '@velto-common/send';
import { getTxStakeType, getUnstakeAmountByEthereumDataHex } from '@velto-common/staking';
import type { AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';

/** Sums what pending transactions say, in whole coins. */
function selectPendingSum(
  state: RootState,
  accountKey: AccountKey,
  read: (transaction: AccountTransaction) => BigNumber,
): BigNumber {
  const account = selectAccountByKey(state, accountKey);
  if (account?.networkType !== 'ethereum') return new BigNumber(0);
  const wei = selectPendingPayments(state, accountKey).reduce(
    (sum, transaction) => sum.plus(read(transaction)),
    new BigNumber(0),
  );
  return new BigNumber(formatNetworkAmount(wei.toFixed(), account.symbol));
}

/** Leaves out coins that are on their way to somebody else: they can't be staked as well. */
export function selectStakableBalanceByAccountKey(
  state: RootState,
  accountKey: AccountKey,
): string {
  const leaving = selectPendingSum(state, accountKey, ({ type, amount, fee }) =>
    new BigNumber(fee).plus(type === 'sent' ? amount : 0),
  );
  const balance = selectAccountByKey(state, accountKey)?.formattedBalance ?? '0';
  return BigNumber.max(new BigNumber(balance).minus(leaving), 0).toFixed();
}

/**
 * Sums what is being taken back. The pool would let it be taken back a second time, which then fails and
 * costs its fee.
 */
export const selectPendingUnstakeByAccountKey = (
  state: RootState,
  accountKey: AccountKey,
): string =>
  selectPendingSum(
    state,
    accountKey,
    ({ ethereumSpecific }) =>
      new BigNumber(getUnstakeAmountByEthereumDataHex(ethereumSpecific?.data) ?? 0),
  ).toFixed();

/**
 * Tells whether a claim is under way. Until it is mined the pool would still allow a second one, which then
 * fails.
 */
export const selectIsClaimPendingByAccountKey = (
  state: RootState,
  accountKey: AccountKey,
): boolean =>
  selectPendingPayments(state, accountKey).some(
    (transaction) => getTxStakeType(transaction) === 'claim',
  );
