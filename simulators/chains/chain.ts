/** A chain is the same for all backends, whatever protocol they speak. */
export type Chain = {
  symbol: string;
  decimals: number;
  /** The treasury pays so many of the smallest unit. The answer is the payment's id. */
  fund: (address: string, amount: bigint | number | string) => string;
  /** Blocks take in all that waits. */
  mine: (count?: number) => void;
  /**
   * One more block than those that are lost takes their place, all empty. Their transactions wait again, except for those
   * that the new branch doesn't allow. Not every network can lose blocks.
   */
  reorganise?: (depth?: number, options?: { without?: string[] }) => void;
};

export type StakingChain = Chain & {
  /** A day passes for all stakes, or an epoch where the network counts in those. */
  passDay: () => void;
};

export const hasStaking = (chain: Chain): chain is StakingChain => 'passDay' in chain;

export type TokenInfo = {
  contract: string;
  name: string;
  symbol: string;
  decimals: number;
  /** Some networks have several kinds of tokens. */
  standard?: string;
};
export type TokenTransfer = TokenInfo & { from: string; to: string; value: bigint };

let delay = 0;

/** Chains count in seconds since 1970. */
export const now = (): number => Math.floor(Date.now() / 1000) - delay;

/** Whatever `act` does lies so many hours back, so that a wallet has a past. Begin with the oldest. */
export function hoursAgo(hours: number, act: () => void): void {
  delay = hours * 3600;
  try {
    act();
  } finally {
    delay = 0;
  }
}
