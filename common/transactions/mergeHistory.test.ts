import type { AccountTransaction } from '@velto-common/wallet-types';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { analyzeTransactions } from './mergeHistory';

const account = createAccount('btc');

/** "a 10" is confirmed at height 10, "a 10 x" in its block x, "a" pending, "a <12" waits until 12. */
function read(text: string): AccountTransaction {
  const [txid, height, blockHash] = text.split(' ');
  if (height?.startsWith('<'))
    return createTransaction(account, { txid, deadline: Number(height.slice(1)) });
  return createTransaction(account, { txid, blockHeight: height ? Number(height) : 0, blockHash });
}

const write = ({ txid, blockHeight, blockHash }: AccountTransaction) =>
  [txid, blockHeight || '', blockHash ?? ''].join(' ').trim();

const CURRENT_HEIGHT = 20;

it.each<
  [string, { known: string[]; fresh: string[]; added: string; removed: string; isNew: string }]
>([
  ['an empty account', { known: [], fresh: ['a 10', 'b'], added: 'a,b', removed: '', isNew: 'a' }],
  ['an emptied history', { known: ['a 10'], fresh: [], added: '', removed: 'a', isNew: '' }],
  [
    // Some servers keep the payments of a few weeks.
    'an emptied history, and own transactions that wait',
    { known: ['s <20', 't <19', 'a 10'], fresh: [], added: '', removed: 't,a', isNew: '' },
  ],
  [
    'a new transaction above the stored page',
    { known: ['a 10', 'b 9'], fresh: ['c 12', 'a 10', 'b 9'], added: 'c', removed: '', isNew: 'c' },
  ],
  [
    'an overlap with the stored page',
    { known: ['a 10', 'b 9', 'c 8'], fresh: ['d 11', 'a 10'], added: 'd', removed: '', isNew: 'd' },
  ],
  [
    'a page that ends before the stored one begins',
    { known: ['a 10', 'b 9'], fresh: ['d 14', 'c 13'], added: 'd,c', removed: 'a,b', isNew: 'd,c' },
  ],
  [
    'a pending transaction that was mined',
    { known: ['b', 'a 10'], fresh: ['b 12', 'a 10'], added: 'b', removed: 'b', isNew: 'b' },
  ],
  [
    'a page that reaches further back than the stored one',
    {
      known: ['p', 'a 20', 'b 19'],
      fresh: ['a 20', 'b 19', 'c 18'],
      added: 'c',
      removed: 'p',
      isNew: 'c',
    },
  ],
  [
    'a transaction that a reorganisation moved',
    { known: ['a 10 x', 'b 9'], fresh: ['a 11 y', 'b 9'], added: 'a', removed: 'a', isNew: 'a' },
  ],
  [
    'a transaction that a reorganisation made pending again',
    { known: ['a 10 x', 'b 9'], fresh: ['a', 'b 9'], added: 'a', removed: 'a', isNew: '' },
  ],
  [
    'a pending transaction above a gap',
    { known: ['p', 'a 10'], fresh: ['p', 'c 13'], added: 'c', removed: 'a', isNew: 'c' },
  ],
  [
    'a pending transaction that was dropped',
    { known: ['b', 'a 10'], fresh: ['a 10'], added: '', removed: 'b', isNew: '' },
  ],
  [
    'a block replaced at equal height',
    { known: ['a 10 x', 'b 9 w'], fresh: ['c 10 y', 'b 9 w'], added: 'c', removed: 'a', isNew: '' },
  ],
  [
    'a transaction that a reorganisation dropped',
    { known: ['a 10 x', 'b 9 w'], fresh: ['b 9 w'], added: '', removed: 'a', isNew: '' },
  ],
  [
    'a second transaction of a known block',
    { known: ['a 10 x'], fresh: ['c 10 x', 'a 10 x'], added: 'c', removed: '', isNew: 'c' },
  ],
  [
    'an own transaction past its deadline',
    { known: ['s <19', 'a 10'], fresh: ['a 10'], added: '', removed: 's', isNew: '' },
  ],
  [
    'an own transaction that may still be mined',
    { known: ['s <20', 'a 10'], fresh: ['a 10'], added: '', removed: '', isNew: '' },
  ],
  [
    'an own transaction that the backend has learnt of',
    { known: ['s <22', 'a 10'], fresh: ['s 20', 'a 10'], added: 's', removed: '', isNew: 's' },
  ],
])('merges %s', (_, { known, fresh, added, removed, isNew }) => {
  const stored = known.map(read);
  const answer = fresh.map(read);
  const changes = analyzeTransactions(answer, stored, { blockHeight: CURRENT_HEIGHT });
  const ids = (list: AccountTransaction[]) => list.map(({ txid }) => txid).join();
  expect([ids(changes.add), ids(changes.remove), ids(changes.newTransactions)]).toEqual([
    added,
    removed,
    isNew,
  ]);

  // What the user then sees is the backend's list, with the older pages and the awaited below it.
  const gone = new Set([...changes.remove, ...changes.add].map(({ txid }) => txid));
  const merged = [...stored.filter(({ txid }) => !gone.has(txid)), ...changes.add].map(write);
  const oldest = Math.min(...answer.map(({ blockHeight = 0 }) => blockHeight || CURRENT_HEIGHT));
  const kept = stored
    .filter(({ blockHeight = 0, deadline = 0 }) =>
      blockHeight ? blockHeight < oldest : deadline >= CURRENT_HEIGHT,
    )
    .filter(({ txid }) => !answer.some((other) => other.txid === txid))
    .filter(({ txid }) => !changes.remove.some((other) => other.txid === txid));
  expect(merged.sort()).toEqual([...answer, ...kept].map(write).sort());
});
