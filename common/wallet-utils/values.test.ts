import { describe, expect, it } from 'vitest';
import { getAddressParameters } from './cardano';

import {
  fromBaseCurrencyToCryptoUnit,
  parseBaseCurrencyToFormattedCrypto,
  parseCryptoToFormattedBaseCurrency,
  toFiatCurrency,
} from './fiat';
import { formatCoinBalance } from './formatting';

import { commonQueryKeys, desktopQueryKeys } from './queryKeys';
import { filterReceiveAccounts } from './receiveAccounts';

import {
  getAccountEverstakeStakingPool,
  getAccountTotalStakingBalance,
  getApyPercent,
} from './staking';
import { createAccount } from './testing';

import { computeBandwidthFeeLevel } from './tron';

describe('values in the base currency', () => {
  it.each([
    ['1,5', 2, '3'],
    ['1.5', 0, undefined],
    ['abc', 2, undefined],
  ])('%s at a rate of %s is worth %s', (amount, rate, expected) => {
    expect(toFiatCurrency({ amount, rate })?.toFixed()).toBe(expected);
  });
  it('divides on the way back', () => {
    expect(fromBaseCurrencyToCryptoUnit({ fiatAmount: '3', rate: 2 })?.toFixed()).toBe('1.5');
  });

  const field = { symbol: 'btc' as const, rate: 50000, baseCurrencyCode: 'usd' };
  it.each([
    ['coins in dollars', { value: '0.001' }, '50.00'],
    ['satoshis in dollars', { value: '100000', baseCurrencyToSats: true }, '50.00'],
    [
      'coins in satoshis',
      { value: '0.5', rate: 1, baseCurrencyCode: 'btc', areSatsDisplayed: true },
      '50000000',
    ],
    ['coins in yen', { value: '0.001', baseCurrencyCode: 'jpy' }, '50'],
    ['no amount', { value: '' }, null],
  ])('fills a field with %s', (_, changes, expected) => {
    const options = { ...field, areSatsDisplayed: false, baseCurrencyToSats: false, ...changes };
    expect(parseCryptoToFormattedBaseCurrency(options)).toBe(expected);
  });
  it('cuts coins bought for an amount, so that it is never exceeded', () => {
    const options = { value: '1', rate: 3, cryptoDecimals: 8, areSatsDisplayed: false };
    expect(parseBaseCurrencyToFormattedCrypto({ ...options, isCryptoInSats: false })).toBe(
      '0.33333333',
    );
    expect(parseBaseCurrencyToFormattedCrypto({ ...options, isCryptoInSats: true })).toBe(
      '33333333',
    );
  });
});

it.each([
  ['0.123456789012', '0.12345678…'],
  ['123456789.5', '123,456,789.00'],
  ['0.0000000001', '0.00'],
  ['-0', '0'],
  ['abc', '0'],
  ['1234.5', '1,234.5'],
  ['12345678901234567890.123', '12,345,678,901,234,567,890.00'],
])('shows a balance of %s as %s', (amount, text) => {
  expect(formatCoinBalance(amount)).toBe(text);
});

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

  it('charges bandwidth that no allowance covers whole', () => {
    const fee = (availableStakedBandwidth: number, availableFreeBandwidth: number) =>
      computeBandwidthFeeLevel({ availableStakedBandwidth, availableFreeBandwidth, bytes: 300 })
        .feePerTx;
    expect([fee(0, 300), fee(300, 0), fee(200, 200)]).toEqual(['0', '0', '300000']);
  });

  it('addresses the stake of a Cardano account by its own path', () => {
    const stakingPath = "m/1852'/1815'/2'/2/0";
    expect(getAddressParameters({ index: 2 }, stakingPath)).toEqual({
      addressType: 14,
      stakingPath,
    });
    expect(getAddressParameters({ index: 2 }, "m/1852'/1815'/2'/0/1")).toMatchObject({
      addressType: 0,
      stakingPath,
    });
  });
});

describe('keys', () => {
  it('name what was fetched', () => {
    expect(commonQueryKeys.validatorsQueue('a')).toEqual([
      'everstake',
      'validatorsQueue',
      'a',
      'no-ts',
    ]);
    expect(desktopQueryKeys.inactiveTokens('a')).toEqual(['inactive-tokens', 'a']);
    expect(commonQueryKeys.transactionsPage({ accountKeys: ['a'], page: 1, perPage: 25 })).toEqual([
      'transactions',
      'page',
      ['a'],
      null,
      1,
      25,
    ]);
  });
});

it('offers accounts to receive to that are in use, shown, or the first', () => {
  const accounts = [
    createAccount('trx', { accountType: 'ledger' }),
    createAccount('trx', { index: 2, visible: false, balance: '5' }),
    createAccount('trx', { index: 1, visible: false }),
    createAccount('trx', { visible: false }),
    createAccount('eth'),
  ];
  const offered = (isDebug: boolean) =>
    filterReceiveAccounts({
      accounts,
      supportedNetworks: ['trx'],
      deviceState: accounts[0]?.deviceState,
      symbol: 'trx',
      isDebug,
    }).map(({ accountType, index }) => `${accountType} ${index}`);
  expect(offered(false)).toEqual(['normal 0', 'normal 2']);
  expect(offered(true)).toEqual(['normal 0', 'normal 2', 'ledger 0']);
});
