/** One network, whoever asks for it and in which protocol. */
export type Chain = {
  symbol: string;
  decimals: number;
  /** Pays an address out of the treasury; the amount is in the smallest unit. Answers the id. */
  fund: (address: string, amount: bigint | number | string) => string;
  /** Puts everything that waits into blocks. */
  mine: (count?: number) => void;
  /**
   * Replaces the last blocks by one more, all empty: what was in them waits again, except for what the
   * new branch does not allow. Not every network can lose blocks.
   */
  reorganise?: (depth?: number, options?: { without?: string[] }) => void;
};

/** A network where coins are staked. */
export type StakingChain = Chain & {
  /** Lets a day pass for whatever is staked, or an epoch where the network counts in those. */
  passDay: () => void;
};

export const hasStaking = (chain: Chain): chain is StakingChain => 'passDay' in chain;

export type TokenInfo = {
  contract: string;
  name: string;
  symbol: string;
  decimals: number;
  /** Where a network has several kinds. */
  standard?: string;
};
export type TokenTransfer = TokenInfo & { from: string; to: string; value: bigint };

let delay = 0;

/** Unix seconds. */
export const now = (): number => Math.floor(Date.now() / 1000) - delay;

/** What happens meanwhile lies so many hours back, so that a wallet has a past. Begin with the oldest. */
export function hoursAgo(hours: number, act: () => void): void {
  delay = hours * 3600;
  try {
    act();
  } finally {
    delay = 0;
  }
}
