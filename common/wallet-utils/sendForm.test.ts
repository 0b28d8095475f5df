import { describe, expect, it } from 'vitest';

import { getAmountValidationResult, getAreSatoshisUsed } from './reserve';
import { createAccount } from './testing';
import { findToken } from './tokens';
import { findComposeErrors, isDecimalsValid, isHexValid, isInteger } from './validation';

it('tells apart two Stellar assets that differ in the case of a letter', () => {
  const tokens = [{ contract: 'USD-GA' }, { contract: 'usd-GA' }];
  expect(findToken(tokens, 'usd-GA')).toBe(tokens[1]);
  expect(findToken(tokens, 'Usd-GA')).toBe(tokens[0]);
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

describe('texts of form fields', () => {
  it('accepts plain amounts alone', () => {
    const valid = ['0', '0.', '0.5', '12.', '12.5', '12'];
    const invalid = ['', '.5', '01', '1e5', '-1', '1,5', '0.55', ' 1'];
    expect(valid.filter((text) => !isDecimalsValid(text, 1))).toEqual([]);
    expect(invalid.filter((text) => isDecimalsValid(text, 1))).toEqual([]);
    expect(['0', '10', '01', '1.0', ''].map(isInteger)).toEqual([true, true, false, false, false]);
  });
  it.each([
    ['0xabc', '0x', true],
    ['abc', undefined, false],
    ['abcd', '0x', true],
    ['0x', '0x', false],
    ['0xzz', '0x', false],
    ['', undefined, false],
  ])('judges the hex text "%s" after %s', (text, prefix, isValid) => {
    expect(isHexValid(text, prefix)).toBe(isValid);
  });
  it('names the fields that composing found fault with', () => {
    const errors = {
      feePerUnit: { type: 'compose' },
      feeLimit: { type: 'required' },
      outputs: [undefined, { amount: { type: 'coinControl' }, address: { type: 'validate' } }],
    };
    expect(findComposeErrors(errors)).toEqual(['feePerUnit', 'outputs.1.amount']);
    expect(findComposeErrors(undefined)).toEqual([]);
  });
});
