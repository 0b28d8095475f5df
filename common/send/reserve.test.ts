import { getNetwork } from '@velto-common/wallet-config';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import {
  getAmountValidationResult,
  getAreSatoshisUsed,
  getCryptoAmountWithReserve,
  getCryptoMaxAmountWithReserve,
} from './reserve';

describe('the reserve for later fees', () => {
  const reserve = getNetwork('pol').nativeTokenReserve as string; // 0.1
  it.each([
    ['8', {}, '8', '8'],
    ['9.4', {}, '9.4', '9.4'],
    ['9.5', {}, '9.5', '9.5'],
    ['9.9', {}, '9.5', '9.5'],
    ['9.9', { isNetworkReserveEnabled: false }, '9.9', '9.9'],
    ['9.9', { contractAddress: '0xAb' }, '9.9', '9.9'],
    ['9.9', { balance: '0.1' }, '0', '0'],
  ])('keeps a reserve from %s', (amount, changes, usual, maximum) => {
    const options = {
      symbol: 'pol' as const,
      balance: '10',
      fee: String(0.5 - Number(reserve)),
      isNetworkReserveEnabled: true,
      amount,
      ...changes,
    };
    expect([getCryptoAmountWithReserve(options), getCryptoMaxAmountWithReserve(options)]).toEqual([
      usual,
      maximum,
    ]);
  });
});

describe('an amount in a form', () => {
  const xrp = createAccount('xrp', {
    balance: '12000000',
    availableBalance: '11000000',
    misc: { sequence: 1, reserve: '1000000' },
    tokens: [{ standard: 'x', contract: 'USD', decimals: 0, balance: '3' }],
  });
  it.each([
    ['11', undefined, { type: 'ok' }],
    ['11.5', undefined, { type: 'reserve', reserve: '1' }],
    ['12', undefined, { type: 'not_enough' }],
    ['3', 'usd', { type: 'ok' }],
    ['4', 'usd', { type: 'not_enough' }],
  ])('judges %s of %s', (amount, contractAddress, result) => {
    const options = { amount, contractAddress, account: xrp, areSatsUsed: false };
    expect(getAmountValidationResult(options)).toEqual(result);
  });

  it('counts in satoshis where the network knows them', () => {
    expect([3, 0].map((unit) => getAreSatoshisUsed(unit, createAccount('btc')))).toEqual([
      true,
      false,
    ]);
    expect(getAreSatoshisUsed(3, createAccount('eth'))).toBe(false);
  });
});
