import { describe, expect, it, vi } from 'vitest';
import { calculateMax } from './totals';

describe('amounts that an account can pay', () => {
  it.each([
    ['100', '30', '70'],
    ['100', '150', '0'],
    [`1${'0'.repeat(30)}`, '1', '9'.repeat(30)],
  ])('leaves of %s after a fee of %s: %s', (balance, fee, max) => {
    expect(calculateMax(balance, fee)).toBe(max);
  });
  it('offers nothing when the balance is no number, and says so', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(calculateMax('abc', '1')).toBe('0');
    expect(log).toHaveBeenCalledWith('calculateMax: Amount is not a number');
    log.mockRestore();
  });
});
