import { z } from 'zod';

/** The representative to whom an account has given its vote. */
export const cardanoDrepInfoSchema = z.object({
  drep_id: z.string(),
  hex: z.string(),
  amount: z.string(),
  active: z.boolean(),
  active_epoch: z.number().nullable(),
  has_script: z.boolean(),
});

export const cardanoStakingInfoSchema = z.object({
  /** The stake address. */
  address: z.string(),
  isActive: z.boolean(),
  /** Lovelace. */
  rewards: z.string(),
  poolId: z.string().nullable(),
  drep: cardanoDrepInfoSchema.nullable().default(null),
});
export type CardanoStakingInfo = z.infer<typeof cardanoStakingInfoSchema>;

export const NON_DELEGATED_CARDANO_STAKING_INFO: CardanoStakingInfo = {
  address: '',
  isActive: false,
  rewards: '0',
  poolId: null,
  drep: null,
};

export type CardanoProtocolParams = {
  minFeeA: number;
  minFeeB: number;
  keyDeposit: string;
  poolDeposit: string;
  maxTxSize: number;
  coinsPerUtxoByte?: string;
  maxValueSize?: number;
};
