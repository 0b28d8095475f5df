import { arrayPartition, isNotNullOrUndefined } from '@korvel/utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isPending } from './transactions';

const heightOf = ({ blockHeight = 0 }: AccountTransaction) => blockHeight;

/** Pending ones first, then the newest. */
const sortByBlockHeight = (transactions: readonly AccountTransaction[]) =>
  [...transactions].sort(
    (a, b) => Number(isPending(b)) - Number(isPending(a)) || heightOf(b) - heightOf(a),
  );

type Changes = {
  newTransactions: AccountTransaction[];
  add: AccountTransaction[];
  remove: AccountTransaction[];
};

/** Walks through the stored list beside the fresh page, both newest first. */
function compareWithStored(fresh: readonly AccountTransaction[], known: AccountTransaction[]) {
  const stored = sortByBlockHeight(known);
  const storedIds = new Set(stored.map(({ txid }) => txid));
  const newTransactions: AccountTransaction[] = [];
  let add: AccountTransaction[] = [];
  /** Where the next walk begins. */
  let start = 0;
  /** Everything stored before it gives way to the fresh page. */
  let cut = 0;

  fresh.forEach((transaction, position) => {
    if (isPending(transaction)) {
      add.push(transaction);
      return;
    }
    // A page that ends before it meets the stored list would leave a gap between the two, so
    // nothing of the old list is kept then.
    const isLast = position === fresh.length - 1;
    for (let index = start; index < stored.length; index++) {
      const other = stored[index] as AccountTransaction;
      if (isPending(other)) {
        start = index + 1;
        cut = index + 1;
        continue;
      }
      if (heightOf(other) > heightOf(transaction)) continue;
      if (heightOf(other) < heightOf(transaction)) {
        cut = isLast ? stored.length : index;
        add = fresh.slice(0, position + 1);
        newTransactions.push(transaction);
        return;
      }
      const isSameBlock = other.blockHash === transaction.blockHash;
      if (isSameBlock && !storedIds.has(transaction.txid)) {
        add.push(transaction);
        newTransactions.push(transaction);
        return;
      }
      start = index + 1;
      if (!isSameBlock) {
        cut = isLast ? stored.length : index + 1;
        add.push(transaction);
      }
      return;
    }
  });

  // What the page has passed without naming it was dropped by a reorganisation.
  const freshIds = new Set(fresh.map(({ txid }) => txid));
  const oldest = fresh.filter((transaction) => !isPending(transaction)).at(-1);
  const hasVanished = (other: AccountTransaction) =>
    oldest !== undefined && heightOf(other) > heightOf(oldest) && !freshIds.has(other.txid);
  const remove = stored.filter((other, index) => index < cut || hasVanished(other));
  return { newTransactions, add, remove };
}

/**
 * Merges the first page of a backend's history, newest first, with what is stored. Remove first,
 * then add: a transaction that has changed is in both lists.
 */
export function analyzeTransactions(
  fresh: readonly AccountTransaction[],
  known: readonly (AccountTransaction | null | undefined)[],
  { blockHeight }: { blockHeight: number },
): Changes {
  const present = known.filter(isNotNullOrUndefined);
  if (!fresh.length) return { newTransactions: [], add: [], remove: present };

  // The app's own records of what it has sent wait for the backend's until their deadline.
  const [awaited, others] = arrayPartition(present, ({ deadline }) => deadline !== undefined);
  const expired = awaited.filter(({ deadline }) => deadline && deadline < blockHeight);
  const { newTransactions, add, remove } = others.every(isPending)
    ? {
        newTransactions: fresh.filter((transaction) => !isPending(transaction)),
        add: [...fresh],
        remove: others,
      }
    : compareWithStored(fresh, others);

  const outdated = [...remove, ...expired];
  const isSame = (a: AccountTransaction) => (b: AccountTransaction) =>
    a.txid === b.txid && a.blockHeight === b.blockHeight;
  return {
    newTransactions,
    add: add.filter((transaction) => !outdated.some(isSame(transaction))),
    remove: outdated.filter((transaction) => !add.some(isSame(transaction))),
  };
}
