import type { FormState, StakeType } from '@velto-common/wallet-types';

export const getStakeType = ({ stakeType }: Pick<FormState, 'stakeType'>): StakeType | undefined =>
  stakeType;
