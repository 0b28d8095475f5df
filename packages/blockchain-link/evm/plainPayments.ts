// No log tells of a payment in the chain's own coin: its block does, and balances say which block to read.
import { MAX_TX_CONCURRENCY, mapWithConcurrency, readBlock } from './blocks';
import type { Range } from './logs';
import type { NodeClient } from './nodeClient';
import { toQuantity } from './perClient';
import type { NodeTransaction } from './transactions';

/** All nodes know the balances of their newest 128 blocks, and only archives know older ones. */
const KEPT_BALANCES = 120;
/** Each takes as many questions as its range can be halved. */
const MOST_CHANGES = 10;
/** Where a node tells no old balance at all, so many blocks are read as a whole. */
const MOST_BLOCKS_TO_READ = 20;

/** The blocks in which a balance changed, the newest first. */
async function findChanges(
  client: NodeClient,
  { from, to }: Range,
  address: string,
): Promise<number[]> {
  const read = (height: number) =>
    client.request<string>('eth_getBalance', address, toQuantity(height));
  const found: number[] = [];
  const search = async (low: number, before: string, high: number, after: string) => {
    if (before === after || found.length >= MOST_CHANGES) return;
    if (high - low === 1) {
      found.push(high);
      return;
    }
    const middle = Math.floor((low + high) / 2);
    const between = await read(middle);
    await search(middle, between, high, after);
    await search(low, before, middle, between);
  };
  const after = await read(to);
  const first = Math.max(0, from - 1);
  const recent = Math.max(first, to - KEPT_BALANCES);
  const [start, before] = await read(first).then(
    (balance) => [first, balance] as const,
    async () => [recent, await read(recent)] as const,
  );
  await search(start, before, to, after);
  return found;
}

/** The payments that changed the balances of these addresses. */
export async function findPlainPayments(
  client: NodeClient,
  { from, to }: Range,
  addresses: readonly string[],
): Promise<string[]> {
  const own = new Set(addresses.map((address) => address.toLowerCase()));
  const changes = await Promise.all(
    addresses.map((address) => findChanges(client, { from, to }, address)),
  ).catch(() =>
    to - from < MOST_BLOCKS_TO_READ
      ? [Array.from({ length: to - from + 1 }, (_, place) => from + place)]
      : [],
  );
  const blocks = await mapWithConcurrency([...new Set(changes.flat())], MAX_TX_CONCURRENCY, (one) =>
    readBlock<NodeTransaction>(client, one, true),
  );
  return blocks
    .flatMap((block) => block?.transactions ?? [])
    .filter((transaction) => typeof transaction === 'object')
    .filter((one) => own.has(one.from.toLowerCase()) || own.has(one.to?.toLowerCase() ?? ''))
    .map(({ hash }) => hash);
}
