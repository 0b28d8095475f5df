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
  let found = 0;
  for (let place = countAwaited(history); place < history.length; place++) {
    const [one, told] = [history[place], page[found]];
    if (!told && !isEnd) break;
    if (one && one.txid === told?.txid && heightOf(one) === heightOf(told)) found++;
    else if (!one || isPending(one)) return false;
    else if (!told || heightOf(one) < heightOf(told)) break;
  }
  return found === page.length;
}

/** By height, as positions count only what the node knows. What it tells of one block comes before the rest of it. */
const byHeight = (a: AccountTransaction, b: AccountTransaction) =>
  Number(isPending(b)) - Number(isPending(a)) || heightOf(b) - heightOf(a);

/** Without those that stand in a settled block: only a machine that is late, or has forgotten much, has them still waiting. */
function leaveOutSettled(
  page: readonly AccountTransaction[],
  stored: readonly AccountTransaction[],
): readonly AccountTransaction[] {
  const waiting = new Set(page.filter(isPending).map(({ txid }) => txid));
  if (!waiting.size) return page;
  const height = findSettledHeight(stored);
  const settled = stored.filter(
    (one) => waiting.has(one.txid) && !isPending(one) && heightOf(one) <= height,
  );
  const ids = new Set(settled.map(({ txid }) => txid));
  return page.filter(({ txid }) => !ids.has(txid));
}

type NodePage = { blockHeight: number; replaced?: readonly string[] };

/** Puts in what the node tells from the top down. What it doesn't know stays, unless another block has taken its place. */
export function mergeNodePage(
  history: History,
  told: readonly AccountTransaction[],
  { blockHeight, replaced = [] }: NodePage,
): AccountTransaction[] {
  const stored = getPresent(history);
  const page = leaveOutSettled(told, stored);
  const heights = page.filter((one) => !isPending(one)).map(heightOf);
  const lowest = Math.min(findSettledHeight(stored), ...heights);
  const end = stored.findIndex((one) => !isPending(one) && heightOf(one) < lowest);
  const recent = end < 0 ? stored : stored.slice(0, end);

  const known = new Set([...page.map(({ txid }) => txid), ...replaced]);
  const others = awaitSent(recent.filter(({ txid }) => !known.has(txid)));
  const awaited = others.filter((one) => isAwaited(one) && !isOver(one, page, blockHeight));
  const kept = others.filter((one) => !isPending(one));
  const merged = [...keepTold(page, recent), ...kept].sort(byHeight);
  return awaited.concat(merged, end < 0 ? [] : stored.slice(end));
}
