import type { Account } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import { findReceiveObstacle } from './obstacles';

const USDC = 'USDC-GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';
const account = (symbol: string, networkType: string, fields: object) =>
  ({ symbol, networkType, empty: false, balance: '5', ...fields }) as Account;
const fresh = { empty: true, balance: '0' };
const xrp = { misc: { sequence: 0, reserve: '1000000' } };
const xlm = { misc: { reserve: '10000000' } };

it.each([
  [
    'too little for a new XRP account',
    account('xrp', 'ripple', { ...fresh, ...xrp }),
    'ripple',
    '0.9',
    { type: 'reserve', amount: '1' },
  ],
  ['enough for it', account('xrp', 'ripple', { ...fresh, ...xrp }), 'ripple', '1', undefined],
  ['little for one in use', account('xrp', 'ripple', xrp), 'ripple', '0.1', undefined],
  [
    'a token without a trust line',
    account('xlm', 'stellar', xlm),
    `stellar--${USDC}`,
    '5',
    { type: 'trustLine' },
  ],
  [
    'one with it',
    account('xlm', 'stellar', { ...xlm, tokens: [{ contract: USDC }] }),
    `stellar--${USDC}`,
    '5',
    undefined,
  ],
  ['bitcoin', account('btc', 'bitcoin', fresh), 'bitcoin', '0.0001', undefined],
])('knows whether coins would arrive: %s', (_name, receiver, cryptoId, amount, obstacle) => {
  expect(findReceiveObstacle(receiver, cryptoId, amount)).toEqual(obstacle);
});
