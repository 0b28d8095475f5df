import type { AccountTransaction } from '@velto-common/wallet-types';
import { isPending, isSignedByAccount } from '@velto-common/wallet-utils';

type NonceSets = { confirmedNonces: Set<number>; pendingNonceSet: Set<number> };

export type EvmNonceInfo = {
  confirmedNonce: number;
  nextNonce: number;
  pendingNonces: number[];
  confirmedNonces: number[];
};

const nonceOf = ({ ethereumSpecific }: AccountTransaction) => ethereumSpecific?.nonce;

const firstFreeFrom = (nonce: number, isTaken: (nonce: number) => boolean): number => {
  let next = nonce;
  while (isTaken(next)) next++;
  return next;
};

/** Nonces that the account itself has used. */
export function getOwnEvmNonceSets(transactions: readonly AccountTransaction[]): NonceSets {
  const confirmedNonces = new Set<number>();
  const pendingNonceSet = new Set<number>();
  for (const transaction of transactions) {
    const nonce = transaction && nonceOf(transaction);
    if (typeof nonce !== 'number' || !isSignedByAccount(transaction)) continue;
    (isPending(transaction) ? pendingNonceSet : confirmedNonces).add(nonce);
  }
  for (const nonce of confirmedNonces) pendingNonceSet.delete(nonce);
  return { confirmedNonces, pendingNonceSet };
}

/** The next nonce, from the one that the backend last told. A stuck lower one comes first. */
export function getEvmNonceInfo(
  startNonce: number,
  transactions: readonly AccountTransaction[],
): EvmNonceInfo {
  const { confirmedNonces, pendingNonceSet } = getOwnEvmNonceSets(transactions);
  const unconfirmed = firstFreeFrom(startNonce, (nonce) => confirmedNonces.has(nonce));
  const confirmedNonce = Math.min(unconfirmed, ...pendingNonceSet);
  return {
    confirmedNonce,
    nextNonce: firstFreeFrom(confirmedNonce, (nonce) => pendingNonceSet.has(nonce)),
    pendingNonces: [...pendingNonceSet],
    confirmedNonces: [...confirmedNonces],
  };
}

/** The same where the backend has told which nonce it expects next. */
export function getEvmNonceInfoFromConfirmedNonce(
  confirmedNonce: number,
  transactions: readonly AccountTransaction[],
): EvmNonceInfo {
  const { confirmedNonces, pendingNonceSet } = getOwnEvmNonceSets(transactions);
  return {
    confirmedNonce,
    nextNonce: firstFreeFrom(
      confirmedNonce,
      (nonce) => pendingNonceSet.has(nonce) || confirmedNonces.has(nonce),
    ),
    pendingNonces: [...pendingNonceSet],
    confirmedNonces: [...confirmedNonces],
  };
}

/** Tells a backend of transactions that only a private relay knows, so that it counts them in. */
export function getEvmPrivatePendingHint(
  transactions: readonly AccountTransaction[],
): { nonces: number[]; txids?: string[] } | undefined {
  const { pendingNonceSet } = getOwnEvmNonceSets(transactions);
  if (!pendingNonceSet.size) return undefined;
  const txids = transactions
    .filter(
      (transaction) =>
        isPending(transaction) &&
        isSignedByAccount(transaction) &&
        pendingNonceSet.has(nonceOf(transaction) ?? -1),
    )
    .map(({ txid }) => txid)
    .filter(Boolean);
  return {
    nonces: [...pendingNonceSet].sort((a, b) => a - b),
    ...(txids.length && { txids: [...new Set(txids)].sort() }),
  };
}

/** The oldest of the given transactions that an account has sent. */
export function getTransactionWithLowestNonce(
  transactionsByAccountKey: Record<string, AccountTransaction[]>,
): AccountTransaction | null {
  let lowest: AccountTransaction | null = null;
  for (const transaction of Object.values(transactionsByAccountKey).flat()) {
    if (!transaction?.ethereumSpecific || !isSignedByAccount(transaction)) continue;
    if (!lowest || Number(nonceOf(transaction)) < Number(nonceOf(lowest))) lowest = transaction;
  }
  return lowest;
}
