import { arrayPartition, isNotNullOrUndefined } from '@korvel/utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isPending } from './transactions';

const heightOf = ({ blockHeight = 0 }: AccountTransaction) => blockHeight;

const isSameRecord = (a: AccountTransaction | undefined, b: AccountTransaction) =>
  a !== undefined && heightOf(a) === heightOf(b);

type Changes = {
  newTransactions: AccountTransaction[];
  add: AccountTransaction[];
  remove: AccountTransaction[];
};

/** What of the stored list the fresh page takes the place of, or shows to be gone. */
function findOutdated(
  fresh: readonly AccountTransaction[],
  known: readonly AccountTransaction[],
): AccountTransaction[] {
  const freshById = new Map(fresh.map((transaction) => [transaction.txid, transaction]));
  const confirmed = fresh.filter((transaction) => !isPending(transaction));
  const oldest = confirmed.at(-1);
  const bottom = oldest ? heightOf(oldest) : Number.POSITIVE_INFINITY;

  let hasMet = !oldest;
  const outdated = known.filter((other) => {
    const same = freshById.get(other.txid);
    if (same) {
      hasMet ||= !isPending(other);
      return !isSameRecord(same, other);
    }
    if (isPending(other) || heightOf(other) > bottom) return true;
    // The rest of a block may stand on the next page, but not that of a block which was replaced.
    return heightOf(other) === bottom && other.blockHash !== oldest?.blockHash;
  });
  // A page that ends before it meets the stored list leaves a gap that nobody would fill.
  return hasMet
    ? outdated
    : known.filter((other) => !isSameRecord(freshById.get(other.txid), other));
}

/**
 * Merges the first page of a backend's history, newest first, with what is stored. Remove first,
 * then add: a transaction that has changed its place is in both lists.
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
  const remove = findOutdated(fresh, others);

  const freshIds = new Set(fresh.map(({ txid }) => txid));
  const stored = new Map(
    others.filter(({ txid }) => freshIds.has(txid)).map((other) => [other.txid, other]),
  );
  const add = fresh.filter(
    (transaction) => !isSameRecord(stored.get(transaction.txid), transaction),
  );
  const replacedBlocks = new Set(remove.filter((other) => !isPending(other)).map(heightOf));
  return {
    newTransactions: add.filter(
      (transaction) => !isPending(transaction) && !replacedBlocks.has(heightOf(transaction)),
    ),
    add,
    remove: [...remove, ...expired],
  };
}
