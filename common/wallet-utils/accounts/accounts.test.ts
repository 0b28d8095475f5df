import { describe, expect, it } from 'vitest';
import { createAccount, createAddress, createTransaction } from '../testing';
import {
  findTransactionSenderAccount,
  getDirectRpcHistoryState,
  parseAccountKey,
  sortByCoin,
} from './accounts';
import {
  getAccountTypeDesc,
  getAccountTypeName,
  getAccountTypeTech,
  getAvailableAccountTypes,
  getBip43Type,
} from './accountTypes';

describe('account types', () => {
  it.each([
    ["m/86'/0'/0'", 'bip86'],
    ["m/1852'/1815'/0'", 'shelley'],
    ["m/1'/0'", 'unknown'],
    [undefined, 'unknown'],
  ])('reads the purpose of %s as %s', (path, purpose) => {
    expect(getBip43Type(path)).toBe(purpose);
  });

  it.each([
    ['normal', 'bitcoin', "m/84'/0'/0'", 'BIP84_NAME', 'BIP84_DESC', 'BIP84_TECH'],
    ['coinjoin', 'bitcoin', "m/10025'/0'/0'", 'PRIVACY_NAME', 'SLIP25_DESC', 'SLIP25_TECH'],
    ['normal', 'ethereum', "m/44'/60'/0'/0/0", 'DEFAULT', 'NORMAL_EVM_DESC', 'BIP44_TECH'],
    [
      'normal',
      'solana',
      "m/44'/501'/0'",
      'DEFAULT',
      'NORMAL_SOLANA_DESC',
      'SOLANA_BIP44_CHANGE_TECH',
    ],
    ['legacy', 'cardano', "m/1852'/1815'/0'", 'LEGACY', 'CARDANO_LEGACY_DESC', 'SHELLEY'],
    ['imported', 'cardano', "m/1852'/1815'/0'", 'SHELLEY', 'NORMAL_CARDANO_DESC', 'SHELLEY'],
  ] as const)('describes a %s %s account', (accountType, networkType, path, ...ids) => {
    const account = { path, accountType, networkType };
    expect(
      [getAccountTypeName(account), getAccountTypeDesc(account), getAccountTypeTech(path)].map(
        (id) => id?.replace('KR_ACCOUNT_TYPE_', ''),
      ),
    ).toEqual(ids);
  });

  it('has no name for an account of unknown kind without a path', () => {
    expect(getAccountTypeName({ accountType: 'imported', networkType: 'bitcoin' })).toBeNull();
    expect(getAccountTypeName({ accountType: 'normal' })).toBeNull();
  });

  it('offers debug types only in debug mode', () => {
    const types = (isDebug: boolean) =>
      getAvailableAccountTypes('trx', { isDebug }).map(({ accountType }) => accountType);
    expect([types(false), types(true)]).toEqual([['normal'], ['normal', 'ledger']]);
  });
});

it('sorts accounts by network, type and index, unknown networks first', () => {
  const accounts = [
    createAccount('eth'),
    createAccount('btc', { index: 1 }),
    createAccount('btc', { accountType: 'taproot' }),
    createAccount('xrp'),
    createAccount('btc'),
  ];
  const order = sortByCoin(accounts, ['btc', 'eth']);
  expect(
    order.map(({ symbol, accountType, index }) => `${symbol} ${accountType} ${index}`),
  ).toEqual(['xrp normal 0', 'btc normal 0', 'btc normal 1', 'btc taproot 0', 'eth normal 0']);
});

it('splits an account key into what it was made of', () => {
  const { key, descriptor, deviceState } = createAccount('btc', { descriptor: 'tr([a/86]xpub)' });
  expect(parseAccountKey(key)).toEqual({
    accountDescriptor: descriptor,
    networkSymbol: 'btc',
    deviceStaticSessionId: deviceState,
  });
});

it('finds the one account that all inputs of a transaction belong to', () => {
  const addresses = (name: string) => ({
    used: [createAddress(`${name}1`, 'm/0/0')],
    unused: [],
    change: [createAddress(`${name}2`, 'm/1/0')],
  });
  const alice = createAccount('btc', { addresses: addresses('alice') });
  const bob = createAccount('btc', { index: 1, addresses: addresses('bob') });
  const sender = (...inputs: string[][]) => {
    const vin = inputs.map((list, n) => ({ n, addresses: list, isAddress: true }));
    const details = { vin, vout: [], size: 0, totalInput: '0', totalOutput: '0' };
    return findTransactionSenderAccount(createTransaction(alice, { details }), [alice, bob])?.index;
  };
  expect(sender(['bob1'], ['bob2'])).toBe(1);
  expect(sender(['alice1'], ['bob1'])).toBeUndefined();
  expect(sender(['alice1'], [])).toBeUndefined();
  expect(sender()).toBeUndefined();
});

it('tells why a node shows no history', () => {
  const state = (total: number, misc = {}, backendType = 'evm-rpc') =>
    getDirectRpcHistoryState(
      createAccount('eth', { backendType, history: { total, unconfirmed: 0 }, misc }),
    );
  expect(state(-1)).toBe('unscanned');
  expect(state(0, { olderHistoryFrom: 7 })).toBe('recentWindowEmpty');
  expect(state(0)).toBeUndefined();
  expect(state(-1, {}, 'kestrix')).toBeUndefined();
});
