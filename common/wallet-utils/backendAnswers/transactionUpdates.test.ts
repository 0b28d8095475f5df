import { describe, expect, it } from 'vitest';
import { createAccount, createTransaction, signedBy } from '../testing';
import { enhanceTransaction } from './transactionUpdates';

const btc = createAccount('btc', { descriptor: 'xpub' });

const eth = createAccount('eth', { descriptor: '0xMe' });

describe('replacing a pending transaction', () => {
  it('keeps the raw form and the fee of a bitcoin transaction while it can be replaced', () => {
    const pending = createTransaction(btc, {
      type: 'sent',
      rbf: true,
      hex: '00',
      fee: '250',
      details: signedBy(btc),
    });
    expect(enhanceTransaction(pending, btc)).toMatchObject({
      hex: '00',
      rbfParams: { type: 'bitcoin', txid: 'txid', baseFee: 250 },
    });
    const mined = enhanceTransaction({ ...pending, blockHeight: 5 }, btc);
    expect([mined.hex, mined.rbfParams]).toEqual([undefined, undefined]);
  });
  it('keeps nonce and prices of an EVM transaction, in gwei', () => {
    const fees = { maxFeePerGas: '1500000000', maxPriorityFeePerGas: '1' };
    const ethereumSpecific = { status: -1, nonce: 3, gasLimit: 21000, ...fees };
    const pending = createTransaction(eth, {
      type: 'sent',
      details: signedBy(eth),
      ethereumSpecific,
    });
    expect(enhanceTransaction(pending, eth).rbfParams).toEqual({
      type: 'ethereum',
      txid: 'txid',
      ethereumNonce: 3,
      maxFeePerGas: '1.5',
      maxPriorityFeePerGas: '0.000000001',
    });
  });
});
