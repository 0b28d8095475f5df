import type { LinkWorkerState } from '../workerState';
import type { SolanaClient } from './client';

/** Half of what is planned: slots vary, and with an epoch kept past its end nobody could claim stake for hours. */
const SHORTEST_SLOT_MS = 200;
/** While the node has not answered. */
const PENDING_TTL = 30_000;

/**
 * How long the epoch that a node has just told of goes on at least, counted from the question. The present slot may
 * end at any moment.
 */
export const getEpochCacheTtl = (slotIndex: number, slotsInEpoch: number, asked: number): number =>
  (slotsInEpoch - slotIndex - 1) * SHORTEST_SLOT_MS - (Date.now() - asked);

/** The current epoch. Whoever asks at the same time shares one question. */
export function getEpoch({ rpc }: SolanaClient, { cache }: LinkWorkerState): Promise<number> {
  const known = cache.get<Promise<number>>('epoch');
  if (known) return known;
  const asked = Date.now();
  const pending = rpc
    .getEpochInfo()
    .send()
    .then(
      ({ epoch, slotIndex, slotsInEpoch }) => {
        const ttl = getEpochCacheTtl(Number(slotIndex), Number(slotsInEpoch), asked);
        if (ttl > 0) cache.set('epoch', pending, ttl);
        else cache.delete('epoch');
        return Number(epoch);
      },
      (error) => {
        cache.delete('epoch');
        throw error;
      },
    );
  cache.set('epoch', pending, PENDING_TTL);
  return pending;
}
