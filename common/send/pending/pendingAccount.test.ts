import type { Account } from '@velto-common/wallet-types';
import {
  createAccount,
  createAddress,
  createFinalTransaction,
} from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import { getPendingAccount } from './pendingAccount';

const utxo = (txid: string, vout: number, amount: string, address: string, path: string) => ({
  txid,
  vout,
  amount,
  address,
  path,
  blockHeight: 100,
  confirmations: 1,
});

const createWallet = (name: string, index: number, balance: string) =>
  createAccount('btc', {
    index,
    balance,
    addresses: {
      used: [createAddress(`${name}-used`, `m/84'/0'/${index}'/0/0`, 1)],
      unused: [createAddress(`${name}-new`, `m/84'/0'/${index}'/0/1`)],
      change: [createAddress(`${name}-change`, `m/84'/0'/${index}'/1/5`)],
    },
    utxo: [utxo(`${name}-coin`, 0, balance, `${name}-used`, `m/84'/0'/${index}'/0/0`)],
  });

const changeOutput = (amount: string) => ({ amount, address_n: [0, 0, 0, 1, 5] });
const inputs = [{ prev_hash: 'alice-coin', prev_index: 0 }];
const coinsOf = (account?: Account) =>
  account?.utxo?.map(({ txid, vout, amount }) => `${txid}:${vout} ${amount}`);

describe('an account right after a send', () => {
  const alice = createWallet('alice', 0, '100000');
  const bob = createWallet('bob', 1, '5000');
  const payment = createFinalTransaction({
    fee: '1000',
    totalSpent: '31000',
    inputs,
    outputs: [{ address: 'bob-new', amount: '30000' }, changeOutput('69000')],
  });

  it('balances a transfer between two accounts, and the bump of its fee', () => {
    const sent = getPendingAccount({ account: alice, tx: payment, txid: 'first' });
    const received = getPendingAccount({
      account: bob,
      tx: payment,
      txid: 'first',
      receivingAccount: true,
    });
    expect([sent?.availableBalance, received?.availableBalance]).toEqual(['69000', '35000']);
    expect(sent?.formattedBalance).toBe('0.00069');
    expect(coinsOf(sent)).toEqual(['first:1 69000']);
    expect(coinsOf(received)).toEqual(['first:0 30000', 'bob-coin:0 5000']);

    // Only the difference is paid, and the recipient has its coins already.
    const bump = createFinalTransaction({
      ...payment,
      fee: '3000',
      totalSpent: '33000',
      outputs: [{ address: 'bob-new', amount: '30000' }, changeOutput('67000')],
      rbfType: 'bump-fee',
      prevTxid: 'first',
      feeDifference: '2000',
      useNativeRbf: true,
    });
    const bumped = getPendingAccount({ account: sent as Account, tx: bump, txid: 'second' });
    const unchanged = getPendingAccount({
      account: received as Account,
      tx: bump,
      txid: 'second',
      receivingAccount: true,
    });
    expect([bumped?.availableBalance, unchanged?.availableBalance]).toEqual(['67000', '35000']);
    expect(coinsOf(bumped)).toEqual(['second:1 67000']);
    expect(coinsOf(unchanged)).toEqual(['second:0 30000', 'bob-coin:0 5000']);
  });

  it('loses only the fee when it pays itself', () => {
    const tx = createFinalTransaction({
      ...payment,
      outputs: [{ address: 'alice-new', amount: '30000' }, changeOutput('69000')],
    });
    const after = getPendingAccount({ account: alice, tx, txid: 'self' });
    expect(after?.availableBalance).toBe('99000');
    expect(coinsOf(after)).toEqual(['self:1 69000', 'self:0 30000']);
  });

  it('does not exist for a transaction that can not be signed', () => {
    const tx = { type: 'nonfinal' as const, fee: '1', totalSpent: '1' };
    expect(getPendingAccount({ account: alice, tx, txid: 'x' })).toBeUndefined();
  });
});
