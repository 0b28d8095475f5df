import type { AccountTransaction } from '@velto-common/wallet-types';
import { describe, expect, it } from 'vitest';
import { getFiatRateKey } from '../fiat/fiat';
import { createAccount, createTransaction, signedBy } from '../testing';
import {
  findChainedTransactions,
  getCardanoStakingAmount,
  getTargetAmountRaw,
  isPending,
  isSwapTransaction,
  sumTransactions,
  sumTransactionsFiat,
} from './transactions';

const eth = createAccount('eth', { descriptor: '0xMe' });
const btc = createAccount('btc', { descriptor: 'xpub' });

it.each([
  [undefined, false],
  [{}, true],
  [{ blockHeight: -1 }, true],
  [{ blockHeight: 7 }, false],
  [{ solanaSpecific: { status: 'confirmed' as const } }, false],
  [{ solanaSpecific: { status: 'pending' as const } }, true],
])('judges whether %o is pending: %s', (transaction, expected) => {
  expect(isPending(transaction)).toBe(expected);
});

describe('sums', () => {
  const sent = createTransaction(btc, {
    type: 'sent',
    amount: '100000000',
    fee: '1000',
    details: signedBy(btc),
  });
  const received = createTransaction(btc, { amount: '50000000', fee: '1000' });
  const usdc = { standard: 'ERC20', contract: '0xAA', decimals: 6, from: '', to: '' };
  const tokens: AccountTransaction['tokens'] = [{ ...usdc, type: 'recv', amount: '2500000' }];
  const hour = 1_699_999_200;

  it('counts amounts and the fees that the account paid', () => {
    expect(sumTransactions([sent, received]).toFixed()).toBe('-0.50001');
  });
  it.each([
    ['takes rewards out', { subtype: 'withdrawal', withdrawal: '3000000' }, '-7.2'],
    ['begins a stake', { subtype: 'stake_registration', deposit: '2000000' }, '-12.2'],
    [
      'ends a stake',
      { subtype: 'stake_deregistration', deposit: '2000000', withdrawal: '3000000' },
      '-5.2',
    ],
  ])('counts a Cardano payment that also %s', (_, cardanoSpecific, expected) => {
    const payment = createTransaction(createAccount('ada', {}), {
      type: 'sent',
      amount: '10000000',
      fee: '200000',
      cardanoSpecific,
    });
    expect(sumTransactions([payment]).toFixed()).toBe(expected);
  });
  it('values each transaction at the rate of its hour, and a token at its own', () => {
    const swap = createTransaction(eth, { amount: '9000000000000000000', tokens });
    const rates = {
      [getFiatRateKey('btc', 'usd')]: { [hour]: 30000 },
      [getFiatRateKey('eth', 'usd')]: { [hour]: 2000 },
      [getFiatRateKey('eth', 'usd', '0xaa')]: { [hour]: 0.5 },
    };
    expect(sumTransactionsFiat([received, swap], 'usd', rates).toFixed()).toBe('15001.25');
    expect(sumTransactionsFiat([received, swap], 'eur', rates).toFixed()).toBe('0');
  });
  it.each([
    ['withdrawal', '3'],
    ['stake_deregistration', '5'],
    ['stake_delegation', '2'],
    ['other', '0'],
  ])('reads the amount of a Cardano %s', (subtype, amount) => {
    expect(getCardanoStakingAmount({ subtype, deposit: '2', withdrawal: '3' })).toBe(amount);
  });
});

describe('chained transactions', () => {
  const spend = (txid: string, spent: string, owner = btc) =>
    createTransaction(owner, { txid, type: 'sent', details: signedBy(owner, [{ txid: spent }]) });
  const other = createAccount('btc', { index: 1, descriptor: 'other' });

  it('follows the outputs, own transactions first to last', () => {
    const transactions = {
      a: [spend('third', 'second'), spend('second', 'first'), spend('first', 'start')],
      b: [spend('second', 'first', other), spend('fourth', 'third', other)],
    };
    const chain = findChainedTransactions('xpub', 'start', transactions);
    expect(chain?.own.map(({ txid }) => txid)).toEqual(['first', 'second', 'third']);
    expect(chain?.others.map(({ txid }) => txid)).toEqual(['fourth']);
    expect(findChainedTransactions('xpub', 'fourth', transactions)).toBeUndefined();
  });
});

describe('what a transaction shows', () => {
  const target = (n: number, amount?: string, isAccountTarget?: boolean) => ({
    n,
    amount,
    isAccountTarget,
    addresses: [`address${n}`],
    isAddress: true,
  });
  it.each([
    ['the recipient of a payment', 'sent', [target(0, '70'), target(1, '5', true)], 0, '70'],
    ['change', 'sent', [target(0, '70'), target(1, '5', true)], 1, undefined],
    ['a transfer to oneself', 'self', [target(0, '70', true), target(1, '5', true)], 0, '100'],
    ['its second output', 'self', [target(0, '70', true), target(1, '5', true)], 1, undefined],
    ['no target at all', 'recv', [], 0, '100'],
  ] as const)('shows the amount of %s', (_, type, targets, index, expected) => {
    const transaction = { type, amount: '100', targets: [...targets] };
    expect(getTargetAmountRaw(targets[index], transaction)?.toFixed()).toBe(expected);
  });

  it('tells a trade from a payment', () => {
    const token = { standard: '', contract: '', decimals: 0, amount: '1', from: '', to: '' };
    const swap = {
      tokens: [{ ...token, type: 'recv' as const }],
      internalTransfers: [],
      targets: [target(0, '1')],
    };
    expect(isSwapTransaction(swap)).toBe(true);
    expect(isSwapTransaction({ ...swap, targets: [] })).toBe(false);
    expect(isSwapTransaction({ ...swap, cardanoSpecific: {} })).toBe(false);
  });
});
