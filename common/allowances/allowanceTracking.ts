import { useSelector } from '@velto-common/redux-utils';
import { selectTransactionByAccountKeyAndTxid } from '@velto-common/transactions';
import type { AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import { useState } from 'react';

/** One at most is true; none while the account's history doesn't hold the transaction. */
export type AllowanceTxStatus = { isPending: boolean; isConfirmed: boolean; isFailed: boolean };

export function getAllowanceTxStatus(transaction?: AccountTransaction): AllowanceTxStatus {
  const isWaiting = transaction !== undefined && isPending(transaction);
  const isFailed = transaction?.type === 'failed' && !isWaiting;
  return {
    isPending: isWaiting,
    isFailed,
    isConfirmed: transaction !== undefined && !isWaiting && !isFailed,
  };
}

/** Follows an approval from its broadcast to its block. */
export function useAllowanceTxTracking({ accountKey }: { accountKey?: AccountKey }) {
  const [approvalTxid, setApprovalTxid] = useState<string>();
  const transaction = useSelector((state) =>
    selectTransactionByAccountKeyAndTxid(state, accountKey, approvalTxid),
  );
  return { approvalTxid, status: getAllowanceTxStatus(transaction), setApprovalTxid };
}
