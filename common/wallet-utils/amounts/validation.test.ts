import { describe, expect, it } from 'vitest';
import { findComposeErrors, isDecimalsValid, isHexValid, isInteger } from './validation';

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
