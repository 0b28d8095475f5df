import { createAccount, createTransaction, signedBy } from '@velto-common/wallet-utils/testing';
import { getWrappedNativeAddress } from '@velto-networks/ethereum';
import { describe, expect, it } from 'vitest';
import { findTrackedEvmTransaction, getEvmPendingTxStatus } from './trackedTransactions';

const WETH = getWrappedNativeAddress('eth') as string;
const WRAP = '0xd0e30db0'; // as the standard writes "deposit()"

describe('tracking a transaction until it settles', () => {
  const account = createAccount('eth');
  const sent = (txid: string, changes = {}, text = WRAP) =>
    createTransaction(account, {
      txid,
      type: 'sent',
      blockHeight: 5,
      details: signedBy(account),
      targets: [{ n: 0, addresses: [WETH], isAddress: true }],
      ethereumSpecific: { status: 1, nonce: 3, gasLimit: 1, data: text },
      ...changes,
    });
  const received = createTransaction(account, {
    ethereumSpecific: { status: 1, nonce: 3, gasLimit: 1 },
  });

  it.each([
    ['itself', [sent('a')], 'confirmed'],
    ['itself, failed', [sent('a', { type: 'failed' })], 'failed'],
    ['itself, not mined', [sent('a', { blockHeight: 0 })], 'pending'],
    ['another wrap in its place', [sent('b')], 'confirmed'],
    ['a cancellation in its place', [sent('b', {}, '')], 'failed'],
    ["somebody else's transaction", [received], 'pending'],
  ])('finds %s', (_, transactions, status) => {
    const trackedTransaction = findTrackedEvmTransaction({ transactions, txid: 'a', nonce: 3 });
    expect(getEvmPendingTxStatus({ txid: 'a', trackedTransaction, expectedPurpose: 'wrap' })).toBe(
      status,
    );
  });
});
