import { type Static, Type } from '@korvel/schema-utils';

/** The representative to whom an account has given its vote. */
export const cardanoDrepInfoSchema = Type.Object({
  drep_id: Type.String(),
  hex: Type.String(),
  amount: Type.String(),
  active: Type.Boolean(),
  active_epoch: Type.Union([Type.Number(), Type.Null()]),
  has_script: Type.Boolean(),
});

export const cardanoStakingInfoSchema = Type.Object({
  /** The stake address. */
  address: Type.String(),
  isActive: Type.Boolean(),
  /** Lovelace. */
  rewards: Type.String(),
  poolId: Type.Union([Type.String(), Type.Null()]),
  drep: Type.Optional(Type.Union([cardanoDrepInfoSchema, Type.Null()])),
});
export type CardanoStakingInfo = Required<Static<typeof cardanoStakingInfoSchema>>;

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
