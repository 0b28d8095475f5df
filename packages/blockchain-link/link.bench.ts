// A long history, answered in one piece for an account with many addresses.
import { measure, seededRandom } from '@korvel/utils/testing';
import type { KestrixTransaction } from './kestrix/wire';
import { kestrixUtils } from './utils';

const random = seededRandom(4);
const pick = (count: number) => Math.floor(random() * count);
const path = (index: number) => `m/84'/0'/0'/${index % 2}/${index >> 1}`;
const nameOf = (index: number) => `bc1q${index.toString(36).padStart(38, '0')}`;
const tokens = Array.from({ length: 2000 }, (_, index) => ({
  type: 'XPUBAddress',
  name: nameOf(index),
  path: path(index),
  transfers: pick(3),
}));
const side = (n: number) => ({
  n,
  // Every second one belongs to somebody else.
  addresses: [nameOf(pick(4000))],
  isAddress: true,
  value: String(pick(1e9)),
});
const transactions = Array.from(
  { length: 10_000 },
  (_, index): KestrixTransaction => ({
    txid: String(index),
    vin: [side(0), side(1)],
    vout: [side(0), side(1)],
    blockHeight: 1 + index,
    blockTime: index,
    value: '1',
    fees: '300',
    vsize: 200,
  }),
);
const account = {
  address: 'zpub',
  balance: '5',
  unconfirmedBalance: '0',
  txs: transactions.length,
  unconfirmedTxs: 0,
  tokens,
  transactions,
};

const transformed = kestrixUtils.transformAccountInfo(account).history.transactions;
if (transformed?.length !== transactions.length) throw new Error('transactions are missing');
await measure(
  '10,000 transactions as an account of 2,000 addresses',
  () => kestrixUtils.transformAccountInfo(account),
  { units: transactions.length },
);
