import type { AccountTransaction, TransactionsByAccountKey } from '@velto-common/wallet-types';
import { findChainedTransactions, findTransactions } from '@velto-common/wallet-utils';

export type LabelsMovePlan = Record<
  string,
  { toBeMoved: AccountTransaction; toBeDeleted: AccountTransaction[] }
>;

/** By account: the payment whose place is taken, and with it those that spend it and can't confirm any more. */
export function findLabelsToBeMovedOrDeleted({
  prevTxId,
  walletTransactions,
}: {
  prevTxId: string;
  walletTransactions: TransactionsByAccountKey;
}): LabelsMovePlan {
  const plan: LabelsMovePlan = {};
  for (const { key, tx } of findTransactions(prevTxId, walletTransactions)) {
    const chained = findChainedTransactions(tx.descriptor, tx.txid, walletTransactions);
    plan[key] = { toBeMoved: tx, toBeDeleted: [tx, ...(chained?.own ?? [])] };
  }
  return plan;
}
