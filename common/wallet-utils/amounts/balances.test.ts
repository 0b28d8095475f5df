import { expect, it } from 'vitest';
import { formatCoinBalance } from './balances';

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
