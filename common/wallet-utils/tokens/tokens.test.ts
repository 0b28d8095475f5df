import { expect, it } from 'vitest';
import { findToken } from './tokens';

it('tells apart two Stellar assets that differ in the case of a letter', () => {
  const tokens = [{ contract: 'USD-GA' }, { contract: 'usd-GA' }];
  expect(findToken(tokens, 'usd-GA')).toBe(tokens[1]);
  expect(findToken(tokens, 'Usd-GA')).toBe(tokens[0]);
});
