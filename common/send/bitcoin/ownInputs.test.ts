import { createAccount, signedBy } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { getMyInputsFromTransaction } from './ownInputs';

const btc = createAccount('btc', { descriptor: 'xpub' });

it('finds the inputs that a cancellation has to spend', () => {
  const change = [{ address: 'mine', path: "m/84'/0'/0'/1/0", transfers: 1 }];
  const account = createAccount('btc', { addresses: { used: [], unused: [], change } });
  const input = (txid: string, address: string) => ({
    txid,
    n: 0,
    vout: 2,
    value: '9',
    addresses: [address],
    isAddress: true,
  });
  const details = { ...signedBy(btc), vin: [input('a', 'mine'), input('b', 'theirs')] };
  expect(getMyInputsFromTransaction({ account, tx: { details } })).toEqual([
    {
      txid: 'a',
      vout: 2,
      amount: '9',
      address: 'mine',
      path: "m/84'/0'/0'/1/0",
      blockHeight: 0,
      confirmations: 0,
      required: true,
    },
  ]);
});
