// @vitest-environment jsdom
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import { getExcludedUtxos } from './excludedUtxos';
import { keepUnspent, toggleUtxo, type Utxo } from './selection';
import { advancedSearchTransactions, numberSearchFilter } from './transactionSearch';
import { filterAndCategorizeUtxos } from './utxoSearch';

const coin = (txid: string, amount = '1000', address = `at-${txid}`): Utxo => ({
  txid,
  vout: 0,
  amount,
  address,
  path: '',
  blockHeight: 1,
  confirmations: 1,
});
const [a, b, c] = [coin('a'), coin('b'), coin('c')];

it('picks coins in order, puts them back, and drops what was spent meanwhile', () => {
  const picked = [b, a, c, { ...a }].reduce<Utxo[]>(toggleUtxo, []);
  expect(picked).toEqual([b, c]);
  expect(keepUnspent(picked, [a, { ...c }])).toEqual([c]);
  expect(keepUnspent(picked)).toEqual([]);
});

it('leaves dust alone, and coins that tell too much', () => {
  const utxos = [coin('a', '545'), coin('b', '546'), coin('c')];
  const anonymitySet = { 'at-a': 9, 'at-b': 3, 'at-c': 5 };
  const options = { utxos, anonymitySet, dustLimit: 546 };
  expect(getExcludedUtxos({ ...options, targetAnonymity: 5 })).toEqual({
    'a:0': 'dust',
    'b:0': 'low-anonymity',
  });
  expect(getExcludedUtxos({ ...options, dustLimit: undefined })).toEqual({});
});

it('finds coins by address, payment and label, in any letter case', () => {
  const search = (searchQuery: string) =>
    filterAndCategorizeUtxos({
      searchQuery,
      utxos: [a, b],
      spendableUtxos: [a],
      lowAnonymityUtxos: [],
      dustUtxos: [b],
      outputLabels: { b: { 0: 'Rent' } },
    });
  expect(search('RENT')).toMatchObject({ filteredUtxos: [b], filteredSpendableUtxos: [] });
  expect(search('at-A').filteredDustUtxos).toEqual([]);
});

describe('payments are found', () => {
  const account = createAccount('btc');
  const pay = (txid: string, amount: string, type: 'recv' | 'sent' | 'unknown' = 'recv') =>
    createTransaction(account, { txid, amount, type });
  const transactions = [
    pay('abc', '100000000'),
    pay('bcd', '50000000', 'sent'),
    pay('cde', '300000000'),
  ];
  it.each([
    ['b', 'abc,bcd'],
    ['a|e', 'abc,cde'],
    ['b&c', 'abc,bcd'],
    ['a&b|e', 'abc,cde'],
    ['e|', 'cde'],
    ['|', ''],
    ['> 1', 'abc,cde'],
    ['<0&b', 'bcd'],
    ['!=3', 'abc,bcd'],
  ])('by "%s"', (search, found) => {
    const txids = advancedSearchTransactions(transactions, {}, search).map(({ txid }) => txid);
    expect(txids.join()).toBe(found);
  });

  it('by what left the account, as less than nothing', () => {
    const sent = pay('a', '50000000', 'sent');
    expect(numberSearchFilter(sent, -0.5, '<')).toBe(true);
    expect(numberSearchFilter(sent, 0, '>')).toBe(false);
    expect(numberSearchFilter(pay('a', '5', 'unknown'), 0, '>')).toBe(false);
  });
});
