import { type NodeClient, RPC_BATCH_SIZE } from './nodeClient';
import { toQuantity } from './perClient';

export const MAX_TX_CONCURRENCY = RPC_BATCH_SIZE / 2;

export type Block<Tx = unknown> = {
  number: string;
  hash: string;
  timestamp: string;
  transactions: (Tx | string)[];
};

/** Works on so many items at once; the results keep their order. */
export async function mapWithConcurrency<T, R>(
  items: readonly T[],
  limit: number,
  operation: (item: T, index: number) => Promise<R>,
): Promise<R[]> {
  const results: R[] = [];
  let next = 0;
  const work = async () => {
    while (next < items.length) {
      const index = next++;
      results[index] = await operation(items[index] as T, index);
    }
  };
  await Promise.all(Array.from({ length: Math.min(limit, items.length) }, work));
  return results;
}

export const readBlock = <Tx = unknown>(
  client: NodeClient,
  block: number | 'latest',
  isFull = false,
): Promise<Block<Tx> | null> =>
  client.request(
    'eth_getBlockByNumber',
    typeof block === 'number' ? toQuantity(block) : block,
    isFull,
  );

const timestamps = new WeakMap<NodeClient, Map<number, number>>();

/** By block number; a block that couldn't be read is missing. */
export async function getBlockTimestamps(
  client: NodeClient,
  blocks: readonly number[],
): Promise<ReadonlyMap<number, number>> {
  const known = timestamps.get(client) ?? new Map<number, number>();
  timestamps.set(client, known);
  const missing = [...new Set(blocks)].filter((number) => !known.has(number));
  await mapWithConcurrency(missing, MAX_TX_CONCURRENCY, async (number) => {
    const block = await readBlock(client, number).catch(() => null);
    if (block) known.set(number, Number(block.timestamp));
  });
  return known;
}
