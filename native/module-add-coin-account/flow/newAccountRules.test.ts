import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { getAvailableAccountTypesForNetworkSymbol } from './accountTypes';
import { findHiddenEmptyAccount, getNextEvmAccount, getRefusal } from './newAccountRules';

const used = { balance: '1' };
const btc = (index: number, state = {}) => createAccount('btc', { index, ...state });

it('adds no account that other wallets would not find', () => {
  expect(getRefusal([btc(0, used)], 'btc')).toBeUndefined();
  expect(getRefusal([btc(0, used), btc(1)], 'btc')).toBe('anotherEmptyAccount');
  expect(getRefusal([btc(0, used), btc(1, { visible: false })], 'btc')).toBeUndefined();
  expect(getRefusal([btc(0, { failed: true })], 'btc')).toBe('unreadAccount');
  const ten = Array.from({ length: 10 }, (_, index) => btc(index, used));
  expect(getRefusal(ten, 'btc')).toBe('tooManyAccounts');
  expect(getRefusal([createAccount('eth')], 'eth')).toBeUndefined();
});

it('takes the account that the search has left out of sight, or the next one', () => {
  const hidden = btc(1, { visible: false });
  expect(findHiddenEmptyAccount([btc(2, { visible: false }), btc(0, used), hidden])).toBe(hidden);
  const eth = [1, 0].map((index) => createAccount('eth', { index }));
  expect(getNextEvmAccount(eth).index).toBe(2);
  expect(getNextEvmAccount([]).index).toBe(0);
});

it.each([
  ['btc', ['normal', 'taproot', 'segwit', 'legacy']],
  ['eth', ['normal']],
  ['ada', ['normal']],
] as const)('offers on %s the types %s', (symbol, types) => {
  expect(getAvailableAccountTypesForNetworkSymbol({ symbol })).toEqual(types);
});
