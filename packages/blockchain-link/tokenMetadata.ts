import { scheduleAction } from '@korvel/utils';
import type { LinkWorkerState } from './workerState';

const PATIENCE = 5000;
const LIFETIME = 60 * 60_000;
const LIFETIME_OF_NOTHING = 60_000;

/** What tokens are called. While nobody says it, they go by their codes, and accounts don't wait for it. */
export async function readTokenMetadata<Metadata extends Record<string, unknown>>(
  { cache }: LinkWorkerState,
  read: (signal: AbortSignal) => Promise<Metadata>,
): Promise<Metadata> {
  const known = cache.get<Metadata>('token metadata');
  if (known) return known;
  try {
    const metadata = await scheduleAction(read, { timeout: PATIENCE });
    cache.set('token metadata', metadata, LIFETIME);
    return metadata;
  } catch {
    const nothing = {} as Metadata;
    cache.set('token metadata', nothing, LIFETIME_OF_NOTHING);
    return nothing;
  }
}
