import { createAccount, createTransaction, signedBy } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import {
  getEvmNonceInfo,
  getEvmNonceInfoFromConfirmedNonce,
  getEvmPrivatePendingHint,
  getTransactionWithLowestNonce,
} from './nonceInfo';

const eth = createAccount('eth', { descriptor: '0xMe' });

describe('nonces of an EVM account', () => {
  const own = (nonce: number, blockHeight?: number) =>
    createTransaction(eth, {
      txid: `tx${nonce}`,
      type: 'sent',
      blockHeight,
      details: signedBy(eth),
      ethereumSpecific: { status: 1, nonce, gasLimit: 21000 },
    });
  const foreign = createTransaction(eth, {
    ethereumSpecific: { status: 1, nonce: 5, gasLimit: 21000 },
  });

  it.each([
    ['nothing sent', [foreign], 5, 5],
    ['two pending', [own(5), own(6)], 5, 7],
    ['two mined that the backend does not count yet', [own(5, 1), own(6, 1)], 7, 7],
    ['a stuck one', [own(2)], 2, 3],
    ['a gap', [own(5), own(7)], 5, 6],
  ])('after %s', (_, transactions, confirmedNonce, nextNonce) => {
    expect(getEvmNonceInfo(5, transactions)).toMatchObject({ confirmedNonce, nextNonce });
  });

  it('keeps the nonce that a backend has confirmed', () => {
    const transactions = [own(4), own(5, 1), own(6)];
    expect(getEvmNonceInfoFromConfirmedNonce(4, transactions)).toMatchObject({
      confirmedNonce: 4,
      nextNonce: 7,
    });
    expect(getEvmPrivatePendingHint(transactions)).toEqual({
      nonces: [4, 6],
      txids: ['tx4', 'tx6'],
    });
    expect(getEvmPrivatePendingHint([own(1, 1)])).toBeUndefined();
    expect(getTransactionWithLowestNonce({ a: [own(6), foreign], b: [own(5, 1)] })?.txid).toBe(
      'tx5',
    );
  });
});
