import { CustomError } from '@korvel/blockchain-link-types';
import { demand } from '../checks';
import type { NodeClient } from './nodeClient';

/** What is asked once for a key; a failure is forgotten, so that the next one asks again. */
export function cachePerClient<Key, Value>(
  map: {
    get: (key: Key) => Promise<Value> | undefined;
    set: (key: Key, value: Promise<Value>) => unknown;
    delete: (key: Key) => unknown;
  },
  key: Key,
  factory: () => Promise<Value>,
): Promise<Value> {
  const known = map.get(key);
  if (known) return known;
  const pending = factory().catch((error) => {
    map.delete(key);
    throw error;
  });
  map.set(key, pending);
  return pending;
}

/** A number as nodes write it. `BigInt` alone takes an empty text for zero, and a list for what is in it. */
export function readQuantity(quantity: unknown): bigint {
  demand({ quantity: typeof quantity === 'string' && /^0x[\da-f]+$/i.test(quantity) });
  return BigInt(quantity as string);
}
export const readCount = (quantity: unknown): number => Number(readQuantity(quantity));

const chainIds = new WeakMap<NodeClient, Promise<number>>();
export const getChainId = (client: NodeClient): Promise<number> =>
  cachePerClient(chainIds, client, async () => readCount(await client.request('eth_chainId')));

const HASH = /^0x[\da-f]{64}$/i;

/** "0x" in front, if it is missing. */
export const toHex = (text: string): `0x${string}` =>
  (text.startsWith('0x') ? text : `0x${text}`) as `0x${string}`;
export const toQuantity = (value: number | bigint): string => `0x${value.toString(16)}`;
export const isHash = (value: unknown): value is string =>
  typeof value === 'string' && HASH.test(value);

export const notFound = (what: string) => new CustomError('worker_runtime', `${what} not found`);
