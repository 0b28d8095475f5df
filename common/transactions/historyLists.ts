// How an account's list of transactions changes. Written without drafts: a list may have 50,000
// entries, and a change of one account is to make one new list and nothing else.
import type { AccountTransaction } from '@velto-common/wallet-types';
import { analyzeTransactions, isPending } from '@velto-common/wallet-utils';

/** Newest first. A position that no page has filled yet is empty; stored texts have null there. */
export type History = readonly (AccountTransaction | null | undefined)[];
type Filled = AccountTransaction[];

const idsOf = (transactions: readonly AccountTransaction[]) =>
  new Set(transactions.map(({ txid }) => txid));

/** Sent by this app, and waiting for the backend to tell of it. */
const isAwaited = (transaction: AccountTransaction | null | undefined): boolean =>
  transaction?.deadline !== undefined;

/** They stand above the backend's list, which knows nothing of their positions. */
function countAwaited(history: History): number {
  const end = history.findIndex((transaction) => !isAwaited(transaction));
  return end < 0 ? history.length : end;
}

/** How many of the backend's newest transactions are there without a gap. */
export function countLoaded(history: History): number {
  const end = history.findIndex((transaction) => !transaction);
  return (end < 0 ? history.length : end) - countAwaited(history);
}

export const isRangeLoaded = (history: History, from: number, to: number): boolean => {
  const start = countAwaited(history);
  if (history.length < start + to) return false;
  return history.slice(start + from, start + to).every(Boolean);
};

/** Puts the newest page above what is stored, and removes what the page shows to be gone. */
export function mergeNewestPage(
  history: History,
  page: readonly AccountTransaction[],
  blockHeight: number,
): Filled {
  const gone = new Set(analyzeTransactions(page, history, { blockHeight }).remove);
  const ids = idsOf(page);
  const awaited: AccountTransaction[] = [];
  const older = history.filter((transaction) => {
    if (!transaction) return true;
    if (gone.has(transaction) || ids.has(transaction.txid)) return false;
    if (isAwaited(transaction)) awaited.push(transaction);
    return !isAwaited(transaction);
  });
  return [...awaited, ...page, ...older] as Filled;
}

/** Puts a later page in its place. What others have pushed there moves on behind it. */
export function placePage(
  history: History,
  page: readonly AccountTransaction[],
  position: number,
): Filled {
  const start = countAwaited(history) + position;
  const ids = idsOf(page);
  const before = history.slice(0, start);
  // What has moved on since is where it was; the next newest page sets it right.
  const known = new Set(before.flatMap((one) => (one && ids.has(one.txid) ? one.txid : [])));
  const placed = page.filter(({ txid }) => !known.has(txid));
  const gap = Array<null>(Math.max(0, start - before.length)).fill(null);
  const after = history.slice(start).filter((one) => !one || !ids.has(one.txid));
  let filled = placed.length - (history.length - before.length - after.length);
  while (filled-- > 0 && after.length && !after[0]) after.shift();
  return [...before, ...gap, ...placed, ...after] as Filled;
}

/** What the backend has told of already stays as it was told. */
export function addOnTop(history: History, transactions: readonly AccountTransaction[]): Filled {
  const known = new Set(history.map((one) => one?.txid));
  return [...transactions.filter(({ txid }) => !known.has(txid)), ...history] as Filled;
}

export const replaceIn = (history: History, txid: string, by: AccountTransaction): Filled =>
  history.map((one) => (one?.txid === txid ? by : one)) as Filled;

export function removeFrom(history: History, txids: readonly string[]): Filled {
  const ids = new Set(txids);
  return history.filter((one) => !one || !ids.has(one.txid)) as Filled;
}

type Digest = { present: AccountTransaction[]; pending: AccountTransaction[] };

const digests = new WeakMap<History, Digest>();

/** Read once for each list, however many selectors and rows ask. */
export function getDigest(history: History): Digest {
  let digest = digests.get(history);
  if (!digest) {
    const present = history.every(Boolean) ? history : history.filter(Boolean);
    digest = {
      present: present as AccountTransaction[],
      pending: (present as AccountTransaction[]).filter(isPending),
    };
    digests.set(history, digest);
  }
  return digest;
}
