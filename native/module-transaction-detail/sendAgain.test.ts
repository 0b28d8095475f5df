import type { RootState } from '@velto-common/redux-utils';
import type { UnsettledSigning } from '@velto-common/send';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { selectMaySendAgain } from './sendAgain';

const { key: accountKey } = createAccount('btc');

it.each([
  ['under way', { validUntil: Date.now() + 60_000 }, true],
  ['whose offer has run out', { validUntil: Date.now() - 1 }, false],
  ['that its provider has ended', { status: 'ERROR' }, false],
])('sends the payment again for an order %s: %s', (_, data, expected) => {
  const trade = { tradeType: 'exchange', accountKey, data: { orderId: '1', ...data } };
  const state = {
    trading: { trades: { trades: [trade] } },
    wallet: { transactions: { transactions: {} } },
    send: { unsettled: [] },
  };
  const signed = { symbol: 'btc', tx: '00', txid: '11' };
  const signing = { flow: 'trade', purpose: '1', accountKey, signed } as UnsettledSigning;
  expect(selectMaySendAgain(state as unknown as RootState, signing)).toBe(expected);
});
