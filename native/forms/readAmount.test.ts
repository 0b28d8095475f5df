import { describe, expect, it } from 'vitest';
import { readDecimal, readInteger, type Separator } from './readAmount';
import { truncateDecimals } from './transformers';

/** Types one key after the other, as a field would hand it on. */
const type = (keys: string, decimalSeparator: Separator, isMemorised: boolean) =>
  [...keys].reduce(
    (value, key) =>
      readDecimal(value + key, { decimalSeparator, previous: isMemorised ? value : undefined }),
    '',
  );

describe.each([
  ['English', '.'],
  ['Dutch', ','],
] as const)('on a phone set to %s', (_, decimalSeparator) => {
  it.each([
    ['1234.5', '1234.5'],
    ['1234,5', '1234.5'],
    ['1,234', '1.234'],
    ['0,005', '0.005'],
    ['.5', '0.5'],
    [',', '0.'],
    ['007', '7'],
    ['1.2.3', '1.23'],
    ['1.5,', '1.5'],
    ['0.123.', '0.123'],
    ['1,234.56', '1234.56'],
    ['1.234,56', '1234.56'],
    ['1,234,567.89', '1234567.89'],
    ['12a', '12'],
  ])('reads %s, typed, as %s', (keys, amount) => {
    expect(type(keys, decimalSeparator, true)).toBe(amount);
    expect(type(keys, decimalSeparator, false)).toBe(amount);
  });

  it.each([
    ['1,234.56', '1234.56'],
    ['1.234,56', '1234.56'],
    ['1,234,567', '1234567'],
    ['1.234.567,8', '1234567.8'],
    ['1 234,56', '1234.56'],
    ['1’234.56', '1234.56'],
    ['−0.0150 BTC', '0.0150'],
    ['$1,234.50', '1234.50'],
    ['0,123', '0.123'],
    ['0.00012345', '0.00012345'],
  ])('reads %s, pasted, as %s', (text, amount) => {
    expect(readDecimal(text, { decimalSeparator, previous: '7' })).toBe(amount);
    expect(readDecimal(text, { decimalSeparator })).toBe(amount);
  });

  it.each(['1,234', '1.234', '1e5', '1.2.3.4', '12,34,56', '5 and 6'])(
    'keeps what was there when %s is pasted',
    (text) => {
      expect(readDecimal(text, { decimalSeparator, previous: '7' })).toBe('7');
    },
  );

  it.each([
    ['12345', '12345'],
    ['12,345,678 sat', '12345678'],
    ['007', '7'],
    ['1.5', ''],
    ['abc', ''],
  ])('reads %s as the whole number "%s"', (text, amount) => {
    expect(readInteger(text, { decimalSeparator })).toBe(amount);
  });
});

it.each([
  ['1.5', '1.'],
  ['12', '12'],
  ['1,', '1.'],
])('makes no more of %s, typed where nothing can be divided: %s', (keys, amount) => {
  const typed = [...keys].reduce(
    (previous, key) => readInteger(previous + key, { decimalSeparator: '.', previous }),
    '',
  );
  expect(typed).toBe(amount);
});

it.each(['١٢٫٥', '۱۲٫۵', '१२.५', '১২.৫'])('reads %s as 12.5', (keys) => {
  expect(type(keys, '.', true)).toBe('12.5');
  expect(readDecimal(keys, { decimalSeparator: '.' })).toBe('12.5');
});

it('asks the phone when it cannot know what was there before', () => {
  expect(readDecimal('1,234', { decimalSeparator: '.' })).toBe('1234');
  expect(readDecimal('1,234', { decimalSeparator: ',' })).toBe('1.234');
});

it.each([
  ['1.239', 2, '1.23'],
  ['1.2', 8, '1.2'],
  ['1.9', 0, '1.'],
  ['0.', 8, '0.'],
  [undefined, 2, undefined],
])('cuts %s to %s decimals: %s', (amount, decimals, cut) => {
  expect(truncateDecimals(amount, decimals)).toBe(cut);
});
