import { getWrappedNativeAddress } from '@velto-networks/ethereum';
import { describe, expect, it } from 'vitest';
import { createAccount, createTransaction, signedBy } from '../testing';
import {
  getEvmTransactionPurpose,
  getEvmTransactionTextSignature,
  getNativeWrapTxKind,
  isYieldVaultTx,
} from './calls';
import { sanitizeHex } from './hex';
import { getEthereumEstimateFeeParams, prepareEthereumTransaction } from './transaction';
import { fromEther, fromGwei, fromHex, fromIntegerString, fromWei } from './units';

const RECIPIENT = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const USDC = {
  contract: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
  decimals: 6,
  standard: 'ERC20',
};
const WETH = getWrappedNativeAddress('eth') as string;

const word = (value: bigint | string) =>
  (typeof value === 'string' ? value.slice(2) : value.toString(16)).padStart(64, '0');
const call = (selector: string, ...words: (bigint | string)[]) =>
  `0x${selector}${words.map(word).join('')}`;

// Selectors as the standards publish them.
const data = {
  transfer: call('a9059cbb', RECIPIENT, 1_500_000n),
  approve: call('095ea7b3', RECIPIENT, 5n),
  revoke: call('095ea7b3', RECIPIENT, 0n),
  deposit: call('6e553f65', 7n, RECIPIENT),
  withdraw: call('b460af94', 7n, RECIPIENT, RECIPIENT),
  redeem: call('ba087652', 7n, RECIPIENT, RECIPIENT),
  wrap: '0xd0e30db0',
  unwrap: call('2e1a7d4d', 7n),
};

describe('amounts of EVM networks', () => {
  it('is exact from wei to ether, and writes no exponent into hex', () => {
    expect(fromWei(`1${'0'.repeat(21)}`).toEther()).toBe('1000');
    expect(fromWei(`1${'0'.repeat(21)}`).toWei('hex')).toBe('0x3635c9adc5dea00000');
    expect(fromEther('0.000000000000000001').toWei()).toBe('1');
    expect(fromEther('1.0000000000000000019').toWei()).toBe('1000000000000000001');
    expect(fromGwei('1.5').toWei('hex')).toBe('0x59682f00');
    expect(fromHex('0x59682f00').asWei().toGwei()).toBe('1.5');
    expect(fromHex('0x3635c9adc5dea00000').toIntegerString()).toBe(`1${'0'.repeat(21)}`);
  });
  it.each(['', 'abc', '1.5', '-1'])('makes no hex of "%s"', (text) => {
    expect(() => fromIntegerString(text).toHex()).toThrow('has no hex form');
  });
  it('completes a byte that lacks its zero', () => {
    expect([sanitizeHex('abc'), sanitizeHex('0xab')]).toEqual(['0x0abc', '0xab']);
  });
});

describe('a transaction for the device', () => {
  const fees = { chainId: 1, nonce: '9', gasLimit: '21000', maxFeePerGas: '2' };

  it('sends ether', () => {
    expect(prepareEthereumTransaction({ ...fees, to: RECIPIENT, amount: '1000' })).toEqual({
      to: RECIPIENT,
      value: '0x3635c9adc5dea00000',
      chainId: 1,
      nonce: '0x9',
      gasLimit: '0x5208',
      maxFeePerGas: '0x77359400',
      maxPriorityFeePerGas: '0x0',
      payment_req: undefined,
    });
  });
  it.each([
    ['a token transfer', { amount: '1.5' }, USDC.contract, data.transfer],
    ['an approval as it was given', { data: data.approve }, USDC.contract, data.approve],
    ['another call', { data: data.deposit.slice(2) }, RECIPIENT, data.deposit],
  ])('writes %s', (_, fields, to, expected) => {
    const tx = prepareEthereumTransaction({ ...fees, to: RECIPIENT, token: USDC, ...fields });
    expect(tx).toMatchObject({ to, value: '0x00', data: expected });
  });
  it.each(['me.eth', RECIPIENT.slice(0, -1), ''])('pays no tokens to "%s"', (to) => {
    expect(() => prepareEthereumTransaction({ ...fees, to, amount: '1', token: USDC })).toThrow(
      'is no address',
    );
  });
  it('needs a price', () => {
    const { maxFeePerGas, ...rest } = fees;
    expect(prepareEthereumTransaction({ ...rest, to: RECIPIENT, gasPrice: '1' })).toMatchObject({
      gasPrice: '0x3b9aca00',
      value: '0x00',
    });
    expect(() => prepareEthereumTransaction({ ...rest, to: RECIPIENT })).toThrow(
      'No gas price or maxFeePerGas and maxPriorityFeePerGas provided',
    );
  });
  it('asks for an estimate of the same call', () => {
    const { contract } = USDC;
    expect([
      getEthereumEstimateFeeParams(RECIPIENT, ''),
      getEthereumEstimateFeeParams(RECIPIENT, '1.5', USDC),
      getEthereumEstimateFeeParams(RECIPIENT, '1.5', USDC, data.deposit),
    ]).toEqual([
      { to: RECIPIENT, value: '0x00', data: '' },
      { to: contract, value: '0x0', data: data.transfer },
      { to: RECIPIENT, value: '0x0', data: data.deposit },
    ]);
  });
});

describe('what a call does', () => {
  it.each([
    [data.transfer, 'transfer'],
    [data.transfer.slice(2), 'transfer'],
    [data.approve, 'approve'],
    [data.revoke, 'revoke'],
    [data.deposit, 'deposit'],
    [data.withdraw, 'withdraw'],
    [data.redeem, 'redeem'],
    ['0x12345678', 'unknown'],
    ['', ''],
  ])('names %s', (text, signature) => {
    expect(getEvmTransactionTextSignature(text)).toBe(signature);
  });

  it('takes wrapping for such only at the wrapped coin', () => {
    const purpose = (to: string, text: string) =>
      getEvmTransactionPurpose({ networkSymbol: 'eth', to, data: text });
    expect([purpose(WETH, data.wrap), purpose(WETH.toLowerCase(), data.unwrap)]).toEqual([
      'wrap',
      'unwrap',
    ]);
    expect([purpose(RECIPIENT, data.wrap), purpose(WETH, data.approve)]).toEqual([
      'unknown',
      'approve',
    ]);
  });

  it('recognises vaults and wraps in a history', () => {
    const account = createAccount('eth');
    const specific = (text: string) => ({ status: 1, nonce: 1, gasLimit: 1, data: text });
    const to = (address: string) => [{ n: 0, addresses: [address], isAddress: true }];
    const deposit = createTransaction(account, {
      ethereumSpecific: specific(data.deposit),
      details: { ...signedBy(account), vout: to(RECIPIENT) },
    });
    expect(isYieldVaultTx(deposit, RECIPIENT.toLowerCase())).toBe(true);
    expect(isYieldVaultTx(deposit, WETH)).toBe(false);
    const wrap = { ethereumSpecific: specific(data.wrap), targets: to(WETH) };
    expect(getNativeWrapTxKind(createTransaction(account, wrap))).toBe('wrap');
  });
});
