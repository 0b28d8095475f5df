import { describe, expect, it } from 'vitest';
import { createAccount } from '../testing';
import {
  getAccountEverstakeStakingPool,
  getAccountTotalStakingBalance,
  getApyPercent,
} from './staking';

describe('staking', () => {
  it('writes rates in percent', () => {
    expect([0.123456, Number.NaN, undefined].map(getApyPercent)).toEqual([12.35, null, null]);
  });
  it('claims only when all that was asked for is there', () => {
    const pool = {
      contract: '0x',
      name: 'Everstake',
      autocompoundBalance: '0',
      pendingBalance: '1000000000000000000',
      pendingDepositedBalance: '500000000000000000',
      depositedBalance: '0',
      restakedReward: '0',
      withdrawTotalAmount: '20',
      claimableAmount: '20',
    };
    const position = (changes = {}) =>
      getAccountEverstakeStakingPool(
        createAccount('eth', { misc: { nonce: '0', stakingPools: [{ ...pool, ...changes }] } }),
      );
    expect(position()).toMatchObject({ totalPendingStakeBalance: '1.5', canClaim: true });
    expect(position({ claimableAmount: '10' })?.canClaim).toBe(false);
    expect(getAccountEverstakeStakingPool(createAccount('btc'))).toBeUndefined();
  });

  it.each([
    ['sol', { solStakingAccounts: [{ stake: '1000000000' }, { stake: '5' }] }, '1.000000005'],
    ['sol', { solStakingAccounts: [] }, undefined],
    ['trx', { tronResources: { stakingInfo: { stakedBalance: '2500000' } } }, '2.5'],
    [
      'trx',
      {
        tronResources: {
          stakingInfo: {
            stakedBalance: '2500000',
            unstakingBatches: [{ amount: '1000000', expireTime: 1 }],
          },
        },
      },
      '3.5',
    ],
    ['ada', { staking: { isActive: true } }, undefined],
  ] as const)('adds up the stake of a %s account', (symbol, misc, total) => {
    expect(getAccountTotalStakingBalance(createAccount(symbol, { misc }))).toBe(total);
  });
});
