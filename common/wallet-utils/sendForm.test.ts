import { getNetwork } from '@velto-common/wallet-config';
import type { ComposeOutput } from '@velto-common/wallet-types';
import { describe, expect, it, vi } from 'vitest';
import {
  getBitcoinComposeOutputs,
  getExternalComposeOutput,
  type ReplacedOutput,
  restoreOrigOutputsOrder,
} from './composeOutputs';
import { calculateMax, getConvertedOrDefaultFeeInfo, isCustomFeeBelowLowestLevel } from './fees';
import {
  getAmountValidationResult,
  getAreSatoshisUsed,
  getCryptoAmountWithReserve,
  getCryptoMaxAmountWithReserve,
} from './reserve';
import { createAccount, createForm } from './testing';
import { findToken } from './tokens';
import { findComposeErrors, isDecimalsValid, isHexValid, isInteger } from './validation';

describe('what a form gives to a composer', () => {
  const paid = { address: 'a', amount: '0.5' };
  it.each<[string, Parameters<typeof createForm>, ComposeOutput[]]>([
    ['a payment', [[paid]], [{ type: 'payment', address: 'a', amount: '50000000' }]],
    ['an amount alone', [[{ amount: '1' }]], [{ type: 'payment-noaddress', amount: '100000000' }]],
    [
      'everything',
      [[paid, { address: 'b' }], { setMaxOutputId: 1 }],
      [
        { type: 'payment', address: 'a', amount: '50000000' },
        { type: 'send-max', address: 'b' },
      ],
    ],
    [
      'a second output that is not complete',
      [[paid, { address: 'b' }]],
      [{ type: 'payment-noaddress', address: 'a', amount: '50000000' }],
    ],
    ['a contract call', [[paid], { transactionData: '00' }], []],
  ])('turns %s into outputs', (_, form, outputs) => {
    expect(getBitcoinComposeOutputs(createForm(...form), 'btc', false)).toEqual(outputs);
  });
  it('takes satoshis as they are', () => {
    const [output] = getBitcoinComposeOutputs(createForm([{ amount: '7' }]), 'btc', true);
    expect(output).toMatchObject({ amount: '7' });
  });

  it('pays the address behind a name, in the units of the token', () => {
    const token = { standard: 'ERC20', contract: '0xAb', decimals: 6 };
    const account = createAccount('eth', { tokens: [token] });
    const output = { address: 'me.eth', resolvedAddress: '0x1', amount: '1.5', token: '0xaB' };
    const compose = (overrides = {}) =>
      getExternalComposeOutput(createForm([output], overrides), account, getNetwork('eth'));
    expect(compose()).toEqual({
      output: { type: 'payment', address: '0x1', amount: '1500000' },
      tokenInfo: token,
      decimals: 6,
    });
    expect(compose({ setMaxOutputId: 0 })?.output.type).toBe('send-max');
    const withoutToken = createAccount('eth', { tokens: [] });
    expect(
      getExternalComposeOutput(createForm([output]), withoutToken, getNetwork('eth')),
    ).toBeUndefined();
    expect(getExternalComposeOutput(createForm([{}]), account, getNetwork('eth'))).toBeUndefined();
  });
});

it('tells apart two Stellar assets that differ in the case of a letter', () => {
  const tokens = [{ contract: 'USD-GA' }, { contract: 'usd-GA' }];
  expect(findToken(tokens, 'usd-GA')).toBe(tokens[1]);
  expect(findToken(tokens, 'Usd-GA')).toBe(tokens[0]);
});

it('puts the outputs of a replacement where the replaced ones stood', () => {
  const replaced: ReplacedOutput[] = [
    { type: 'payment', address: 'bob' },
    { type: 'opreturn' },
    { type: 'change' },
    { type: 'payment', address: 'bob' },
  ];
  const outputs = [
    { amount: '1', address_n: [0] },
    { amount: '2', address: 'carol' },
    { amount: '3', address: 'bob' },
    { amount: '4', address: 'bob' },
    { amount: '0', script_type: 'PAYTOOPRETURN', op_return_data: 'aa' },
  ];
  const order = restoreOrigOutputsOrder(outputs, replaced, 'old');
  expect(order.map(({ amount, ...output }) => [amount, output])).toMatchObject([
    ['3', { orig_index: 0, orig_hash: 'old' }],
    ['0', { orig_index: 1, orig_hash: 'old' }],
    ['1', { orig_index: 2, orig_hash: 'old' }],
    ['4', { orig_index: 3, orig_hash: 'old' }],
    ['2', {}],
  ]);
  expect(order[4]).not.toHaveProperty('orig_index');
});

describe('amounts that an account can pay', () => {
  it.each([
    ['100', '30', '70'],
    ['100', '150', '0'],
    [`1${'0'.repeat(30)}`, '1', '9'.repeat(30)],
  ])('leaves of %s after a fee of %s: %s', (balance, fee, max) => {
    expect(calculateMax(balance, fee)).toBe(max);
  });
  it('offers nothing when the balance is no number, and says so', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(calculateMax('abc', '1')).toBe('0');
    expect(log).toHaveBeenCalledWith('calculateMax: Amount is not a number');
    log.mockRestore();
  });

  const reserve = getNetwork('pol').nativeTokenReserve as string; // 0.1
  it.each([
    ['8', {}, '8', '8'],
    ['9.4', {}, '9.4', '9.4'],
    ['9.5', {}, '9.5', '9.5'],
    ['9.9', {}, '9.5', '9.5'],
    ['9.9', { isNetworkReserveEnabled: false }, '9.9', '9.9'],
    ['9.9', { contractAddress: '0xAb' }, '9.9', '9.9'],
    ['9.9', { balance: '0.1' }, '0', '0'],
  ])('keeps a reserve from %s', (amount, changes, usual, maximum) => {
    const options = {
      symbol: 'pol' as const,
      balance: '10',
      fee: String(0.5 - Number(reserve)),
      isNetworkReserveEnabled: true,
      amount,
      ...changes,
    };
    expect([getCryptoAmountWithReserve(options), getCryptoMaxAmountWithReserve(options)]).toEqual([
      usual,
      maximum,
    ]);
  });

  const xrp = createAccount('xrp', {
    balance: '12000000',
    availableBalance: '11000000',
    misc: { sequence: 1, reserve: '1000000' },
    tokens: [{ standard: 'x', contract: 'USD', decimals: 0, balance: '3' }],
  });
  it.each([
    ['11', undefined, { type: 'ok' }],
    ['11.5', undefined, { type: 'reserve', reserve: '1' }],
    ['12', undefined, { type: 'not_enough' }],
    ['3', 'usd', { type: 'ok' }],
    ['4', 'usd', { type: 'not_enough' }],
  ])('judges %s of %s', (amount, contractAddress, result) => {
    const options = { amount, contractAddress, account: xrp, areSatsUsed: false };
    expect(getAmountValidationResult(options)).toEqual(result);
  });

  it('counts in satoshis where the network knows them', () => {
    expect([3, 0].map((unit) => getAreSatoshisUsed(unit, createAccount('btc')))).toEqual([
      true,
      false,
    ]);
    expect(getAreSatoshisUsed(3, createAccount('eth'))).toBe(false);
  });
});

describe('fees', () => {
  const level = { label: 'normal' as const, blocks: 1, feePerUnit: '1500000000' };
  const feeInfo = { blockTime: 12, minFee: 1, maxFee: 9, minPriorityFee: 0, levels: [level] };

  it('are in gwei for forms, with a level for the own fee', () => {
    const converted = getConvertedOrDefaultFeeInfo({ networkType: 'ethereum', feeInfo });
    expect(converted).toMatchObject({ blockTime: 12, dustLimit: 0, feeLimit: 0 });
    expect(converted.levels).toEqual([
      { ...level, feePerUnit: '1.5' },
      { label: 'custom', blocks: -1, feePerUnit: '0' },
    ]);
    expect(getConvertedOrDefaultFeeInfo({ networkType: 'bitcoin' })).toMatchObject({
      levels: [],
      minFee: 0,
    });
  });

  it('warn below the lowest offered', () => {
    const { levels } = getConvertedOrDefaultFeeInfo({ networkType: 'ethereum', feeInfo });
    const isBelow = (feePerUnit?: string) => isCustomFeeBelowLowestLevel({ feePerUnit }, levels);
    expect(['1.4', '1.5', '', undefined].map(isBelow)).toEqual([true, false, false, false]);
    const capped = [
      { ...level, maxFeePerGas: '2' },
      { ...level, label: 'high' as const },
    ];
    expect(isCustomFeeBelowLowestLevel({ feePerUnit: '0', maxFeePerGas: '1.9' }, capped)).toBe(
      true,
    );
    expect(isCustomFeeBelowLowestLevel({ feePerUnit: '1' }, [])).toBe(false);
  });
});

describe('texts of form fields', () => {
  it('accepts plain amounts alone', () => {
    const valid = ['0', '0.', '0.5', '12.', '12.5', '12'];
    const invalid = ['', '.5', '01', '1e5', '-1', '1,5', '0.55', ' 1'];
    expect(valid.filter((text) => !isDecimalsValid(text, 1))).toEqual([]);
    expect(invalid.filter((text) => isDecimalsValid(text, 1))).toEqual([]);
    expect(['0', '10', '01', '1.0', ''].map(isInteger)).toEqual([true, true, false, false, false]);
  });
  it.each([
    ['0xabc', '0x', true],
    ['abc', undefined, false],
    ['abcd', '0x', true],
    ['0x', '0x', false],
    ['0xzz', '0x', false],
    ['', undefined, false],
  ])('judges the hex text "%s" after %s', (text, prefix, isValid) => {
    expect(isHexValid(text, prefix)).toBe(isValid);
  });
  it('names the fields that composing found fault with', () => {
    const errors = {
      feePerUnit: { type: 'compose' },
      feeLimit: { type: 'required' },
      outputs: [undefined, { amount: { type: 'coinControl' }, address: { type: 'validate' } }],
    };
    expect(findComposeErrors(errors)).toEqual(['feePerUnit', 'outputs.1.amount']);
    expect(findComposeErrors(undefined)).toEqual([]);
  });
});
