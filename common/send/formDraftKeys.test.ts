import { expect, it } from 'vitest';
import { getFormDraftKey, isFormDraftKeyPrefix, parseFormDraftKey } from './formDraftKeys';

it('splits the key of a draft at its first slash', () => {
  const key = getFormDraftKey('stake', "tr([a/86'])-btc-wallet");
  expect(parseFormDraftKey(key)).toEqual(['stake', "tr([a/86'])-btc-wallet"]);
  expect(parseFormDraftKey('trading-exchange/')).toEqual(['trading-exchange', '']);
  expect(() => parseFormDraftKey('stake')).toThrow('Invalid formDraftKey');
  expect(['stake', 'send'].map(isFormDraftKeyPrefix)).toEqual([true, false]);
});
