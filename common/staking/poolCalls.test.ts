import { expect, it } from 'vitest';
import { isUnstakeTx, signatureToStakeTypeMap } from './poolCalls';

it('knows the functions of the staking pool', () => {
  expect(Object.values(signatureToStakeTypeMap).sort()).toEqual(['claim', 'stake', 'unstake']);
  expect(Object.keys(signatureToStakeTypeMap).filter(isUnstakeTx)).toHaveLength(1);
});
