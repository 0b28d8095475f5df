import { measure } from '@korvel/utils/testing';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { createRowBuilder } from './rowBuilder';

const account = createAccount('btc');
const create = (place: number) =>
  createTransaction(account, {
    txid: `${place}`.padEnd(64, '0'),
    amount: '1',
    blockHeight: 1_000_000 + place,
    blockTime: 1_700_000_000 + place * 600,
  });
let count = 50_000;
let transactions = Array.from({ length: count }, (_, place) => create(count - place));
const accountKey = account.key;
const build = createRowBuilder();
build([{ accountKey, transactions }]);
await measure('the rows of 50,000 payments after one more', () => {
  transactions = [create(++count)].concat(transactions);
  return build([{ accountKey, transactions }]);
});
process.exit();
