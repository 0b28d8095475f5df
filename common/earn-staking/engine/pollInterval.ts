const DEFAULT_POLL_INTERVAL_MS = 3000;

const MINIMUM_POLL_INTERVAL_MS = 2000;

const POLLS_PER_BLOCK = 2;

/** How often to look for a transaction on a network that makes a block in so many seconds. */
export const getPollIntervalMs = (blockTime?: number): number =>
  blockTime
    ? Math.max((blockTime * 1000) / POLLS_PER_BLOCK, MINIMUM_POLL_INTERVAL_MS)
    : DEFAULT_POLL_INTERVAL_MS;
