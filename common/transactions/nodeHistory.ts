// The history of an account that is read from a plain node, which finds payments by the tokens that have moved. It tells
// of others only if it is asked for them: what an indexer has told before stays between those, at its height.
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import {
  awaitSent,
  countAwaited,
  getPresent,
  type History,
  hasLimitPassed,
  isAwaited,
  keepTold,
  type Told,
} from './historyLists';
import { isOver } from './mergeHistory';

/** A block this deep is never replaced. */
const SETTLED_BLOCKS = 64;

const heightOf = ({ blockHeight = 0 }: Pick<Told, 'blockHeight'>) => blockHeight;

/**
 * What stands there stays, though no node tells of it. Counted from the newest payment and not from the top of the chain,
 * it was as deep already when the list was read the last time.
 */
function findSettledHeight(history: History): number {
  const newest = history.find((one) => one && !isPending(one));
  return (newest?.blockHeight ?? 0) - SETTLED_BLOCKS;
}

/** What may still change: the node is to be asked for each of these. */
export function getUnsettled(history: History): AccountTransaction[] {
  const stored = getPresent(history);
  const height = findSettledHeight(stored);
  const end = stored.findIndex((one) => !isPending(one) && heightOf(one) <= height);
  return end < 0 ? stored : stored.slice(0, end);
}

type Place = {
  blockHeight: number;
  /** Nothing follows the page. */
  isEnd: boolean;
};

/** Whether a page that reaches down from the top would change nothing. */
export function isKnownFromNode(
  history: History,
  page: readonly Told[],
  { blockHeight, isEnd }: Place,
): boolean {
  if (hasLimitPassed(history, blockHeight)) return false;
  const settledHeight = findSettledHeight(history);
  let found = 0;
  for (let place = countAwaited(history); place < history.length; place++) {
    const [one, told] = [history[place], page[found]];
    if (!told && !isEnd) break;
    if (one && one.txid === told?.txid && heightOf(one) === heightOf(told)) found++;
    else if (!one || isPending(one) || heightOf(one) > settledHeight) return false;
    else if (!told || heightOf(one) < heightOf(told)) break;
  }
  return found === page.length;
}

/** By height, as positions count only what the node knows. What it tells of one block comes before the rest of it. */
const byHeight = (a: AccountTransaction, b: AccountTransaction) =>
  Number(isPending(b)) - Number(isPending(a)) || heightOf(b) - heightOf(a);

/** Seconds: of payments in older blocks many nodes forget the place. */
const KNOWN_FOR = 30 * 24 * 3600;

/**
 * Whether a payment that a node doesn't know is gone with its block. Behind one address stand many machines, and some
 * are late: what was dropped for one of these would never be asked for again.
 */
const isReplaced = ({ blockHeight = 0, blockTime }: AccountTransaction, top: number): boolean =>
  blockHeight <= top - SETTLED_BLOCKS && blockTime > Date.now() / 1000 - KNOWN_FOR;

/** Puts in what the node tells from the top down, and removes what it has been asked for in vain. */
export function mergeNodePage(
  history: History,
  page: readonly AccountTransaction[],
  { blockHeight, isEnd }: Place,
): AccountTransaction[] {
  const stored = getPresent(history);
  const settledHeight = findSettledHeight(stored);
  const bottom = page
    .filter((one) => !isPending(one))
    .sort(byHeight)
    .at(-1);
  const lowest = Math.min(settledHeight, bottom ? heightOf(bottom) : settledHeight);
  const end = stored.findIndex((one) => !isPending(one) && heightOf(one) < lowest);
  const recent = end < 0 ? stored : stored.slice(0, end);

  const ids = new Set(page.map(({ txid }) => txid));
  const others = awaitSent(recent.filter(({ txid }) => !ids.has(txid)));
  const awaited = others.filter((one) => isAwaited(one) && !isOver(one, page, blockHeight));
  // The rest of a block may stand on the next page, but not that of a block which was replaced.
  const isBelow = (one: AccountTransaction) =>
    !isEnd && (!bottom || heightOf(one) < heightOf(bottom) || one.blockHash === bottom.blockHash);
  const isKept = (one: AccountTransaction) =>
    heightOf(one) <= settledHeight || isBelow(one) || !isReplaced(one, blockHeight);
  const kept = others.filter((one) => !isPending(one) && isKept(one));
  const merged = [...keepTold(page, recent), ...kept].sort(byHeight);
  return awaited.concat(merged, end < 0 ? [] : stored.slice(end));
}
