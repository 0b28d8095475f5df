import { describe, expect, it } from 'vitest';

import { findToken } from './tokens';
import { findComposeErrors, isDecimalsValid, isHexValid, isInteger } from './validation';

it('tells apart two Stellar assets that differ in the case of a letter', () => {
  const tokens = [{ contract: 'USD-GA' }, { contract: 'usd-GA' }];
  expect(findToken(tokens, 'usd-GA')).toBe(tokens[1]);
  expect(findToken(tokens, 'Usd-GA')).toBe(tokens[0]);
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
