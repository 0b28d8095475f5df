import { getTxStakeType } from '@velto-common/staking';
import type { AccountTransaction } from '@velto-common/wallet-types';
import {
  type EvmTransactionPurpose,
  getEvmTransactionPurpose,
  getWrappedNativeTxTarget,
  isPending,
  isSignedByAccount,
} from '@velto-common/wallet-utils';
import type { EarnTransactionFlow } from './earnTransactionsSlice';

type TrackedTransaction = {
  transaction: AccountTransaction;
  /** Whether another transaction with the same nonce has taken the place of the one that was sent. */
  isReplacement: boolean;
};

export function findTrackedEvmTransaction({
  transactions,
  txid,
  nonce,
}: {
  transactions: readonly AccountTransaction[];
  txid: string;
  nonce?: number;
}): TrackedTransaction | undefined {
  const sent = transactions.find((transaction) => transaction?.txid === txid);
  if (sent) return { transaction: sent, isReplacement: false };
  if (nonce === undefined) return undefined;
  const replacement = transactions.find(
    (transaction) =>
      transaction?.ethereumSpecific?.nonce === nonce && isSignedByAccount(transaction),
  );
  return replacement && { transaction: replacement, isReplacement: true };
}

const getConfirmedEvmTransactionPurpose = (
  transaction: AccountTransaction,
): EvmTransactionPurpose =>
  getEvmTransactionPurpose({
    networkSymbol: transaction.symbol,
    to: getWrappedNativeTxTarget(transaction),
    data: transaction.ethereumSpecific?.data,
  });

const VAULT_PURPOSES: { [flow in EarnTransactionFlow]?: EvmTransactionPurpose } = {
  'yield-deposit': 'deposit',
  'yield-withdraw': 'withdraw',
  'yield-redeem': 'redeem',
  'merkl-claim': 'claim',
};

/**
 * Tells a raised fee from a cancellation or another payment. Each of them can take the place of a stake or a
 * claim, and only the first does what the user wanted.
 */
export function isOfEarnFlow(transaction: AccountTransaction, flow: EarnTransactionFlow): boolean {
  const purpose = VAULT_PURPOSES[flow];
  return purpose
    ? getConfirmedEvmTransactionPurpose(transaction) === purpose
    : getTxStakeType(transaction) === flow;
}

export type EvmPendingTxStatus = 'pending' | 'confirmed' | 'failed' | null;

export function getEvmPendingTxStatus({
  txid,
  trackedTransaction,
  expectedPurpose,
}: {
  txid?: string | null;
  trackedTransaction?: TrackedTransaction;
  expectedPurpose: EvmTransactionPurpose;
}): EvmPendingTxStatus {
  if (!txid) return null;
  if (!trackedTransaction || isPending(trackedTransaction.transaction)) return 'pending';
  const { transaction, isReplacement } = trackedTransaction;
  // Another wrap with a higher fee is a success as well, a cancellation is not.
  const hasOtherPurpose =
    isReplacement && getConfirmedEvmTransactionPurpose(transaction) !== expectedPurpose;
  return transaction.type === 'failed' || hasOtherPurpose ? 'failed' : 'confirmed';
}
