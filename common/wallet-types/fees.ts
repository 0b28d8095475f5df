export type FeeLevelLabel = 'high' | 'normal' | 'economy' | 'low' | 'custom';

/** Fees are in the smallest unit as backends answer them, in gwei once converted for a form. */
export type FeeLevel = {
  label: FeeLevelLabel;
  blocks: number;
  feePerUnit: string;
  feePerTx?: string;
  feeLimit?: string;
  baseFeePerGas?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
};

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
