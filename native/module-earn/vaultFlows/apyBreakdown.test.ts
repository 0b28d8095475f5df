import { expect, it } from 'vitest';
import { getApyBreakdown } from './apyBreakdown';

it('writes what the parts of a rate are', () => {
  const rate = (symbol: string, value?: number) => ({ rate: value, token: { symbol } });
  expect(getApyBreakdown([rate('SSV', 0.0125), rate('ETH', 0.035), rate('X')])).toBe(
    'ETH,3.5,SSV,1.25',
  );
});
