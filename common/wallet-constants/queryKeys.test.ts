import { expect, it } from 'vitest';
import { commonQueryKeys, desktopQueryKeys } from './queryKeys';

it('names what was fetched', () => {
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
