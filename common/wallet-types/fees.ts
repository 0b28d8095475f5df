import type { FeeLevel } from '@korvel/connect';

/** Fees are in the smallest unit as backends answer them, in gwei once converted for a form. */
export type { FeeLevel };
export type FeeLevelLabel = FeeLevel['label'];

export type NetworkFeeInfo = {
  blockHeight?: number;
  /** Seconds between two blocks. */
  blockTime: number;
  minFee: number;
  maxFee: number;
  minPriorityFee: number;
  dustLimit?: number;
  feeLimit?: number;
  levels: FeeLevel[];
};

/** For forms: EVM prices in gwei, a level "custom" at the end, every number present. */
export type ConvertedFeeInfo = Required<NetworkFeeInfo>;
