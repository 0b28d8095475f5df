import type { AccountTransaction } from '@velto-common/wallet-types';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { selectPresentCoins } from './presentCoins';

const createCoin = (txid: string) => ({
  txid,
  vout: 0,
  amount: '5',
  address: 'mine',
  path: 'm',
  blockHeight: 0,
  confirmations: 0,
  cardanoSpecific: { unit: 'lovelace' },
});

it.each([
  ['that is there', 'first', 'second'],
  ['that never came, as another payment replaced the one that was to bring it', 'other', 'other'],
])('counts the change of a payment with a coin %s', (_, there, expected) => {
  const account = createAccount('ada', { descriptor: 'mine', utxo: [createCoin(there)] });
  const spent = { n: 0, txid: 'first', vout: 0, isAccountOwned: true, addresses: ['mine'] };
  const second = createTransaction(account, {
    txid: 'second',
    type: 'sent',
    deadline: 0,
    changeCoins: [createCoin('second')],
    details: { vin: [spent], vout: [] } as unknown as AccountTransaction['details'],
  });
  const transactions = { transactions: { [account.key]: [second] } };
  const state = { wallet: { transactions }, send: { unsettled: [] } };
  const coins = selectPresentCoins(state as never, account);
  expect(coins.map(({ txid }) => txid)).toEqual([expected]);
});
