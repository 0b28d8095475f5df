import type { LinkTokenInfo } from '@korvel/blockchain-link-types';
import type { Account, FiatRates } from '@velto-common/wallet-types';
import { describe, expect, it } from 'vitest';
import { enhanceTokens } from '../backendAnswers/accountUpdates';
import { createAccount } from '../testing';
import {
  fromBaseCurrencyToCryptoUnit,
  getAccountFiatBalance,
  getFiatRateKey,
  getTotalFiatBalance,
  parseBaseCurrencyToFormattedCrypto,
  parseCryptoToFormattedBaseCurrency,
  toFiatCurrency,
} from './fiat';

const token = (overrides: Partial<LinkTokenInfo> = {}): LinkTokenInfo => ({
  standard: 'ERC20',
  contract: '0xAAA',
  decimals: 6,
  balance: '1000000',
  ...overrides,
});

describe('fiat value', () => {
  const rates: FiatRates = {
    [getFiatRateKey('eth', 'usd')]: { rate: 2000 },
    [getFiatRateKey('eth', 'usd', '0xaaa')]: { rate: 1 },
    [getFiatRateKey('ada', 'usd')]: { rate: 0.5 },
  };
  const pool = {
    contract: '0x',
    name: 'Everstake',
    autocompoundBalance: '1000000000000000000',
    pendingBalance: '0',
    pendingDepositedBalance: '500000000000000000',
    depositedBalance: '900000000000000000',
    restakedReward: '100000000000000000',
    withdrawTotalAmount: '250000000000000000',
    claimableAmount: '250000000000000000',
  };
  const eth = createAccount('eth', {
    balance: '3000000000000000000',
    tokens: enhanceTokens([token({ balance: '7500000' })]),
    misc: { nonce: '0', stakingPools: [pool] },
  });
  const value = (account: Account, options = {}) =>
    getAccountFiatBalance({ account, baseCurrencyCode: 'usd', rates, ...options })?.toFixed();

  it('adds coins, tokens and stake, each as asked', () => {
    expect(value(eth)).toBe('9507.5');
    expect(value(eth, { shouldIncludeTokens: false })).toBe('9500');
    expect(value(eth, { shouldIncludeStaking: false })).toBe('6007.5');
  });
  it('is unknown without a rate for the coin, and counts as nothing in a total', () => {
    const btc = createAccount('btc', { balance: '1' });
    expect(value(btc)).toBeUndefined();
    const deviceAccounts = [btc, createAccount('ada', { balance: '4000000' })];
    const total = getTotalFiatBalance({ deviceAccounts, baseCurrencyCode: 'usd', rates });
    expect(total.toFixed()).toBe('2');
  });
});

describe('values in the base currency', () => {
  it.each([
    ['1,5', 2, '3'],
    ['1.5', 0, undefined],
    ['abc', 2, undefined],
  ])('%s at a rate of %s is worth %s', (amount, rate, expected) => {
    expect(toFiatCurrency({ amount, rate })?.toFixed()).toBe(expected);
  });
  it('divides on the way back', () => {
    expect(fromBaseCurrencyToCryptoUnit({ fiatAmount: '3', rate: 2 })?.toFixed()).toBe('1.5');
  });

  const field = { symbol: 'btc' as const, rate: 50000, baseCurrencyCode: 'usd' };
  it.each([
    ['coins in dollars', { value: '0.001' }, '50.00'],
    ['satoshis in dollars', { value: '100000', baseCurrencyToSats: true }, '50.00'],
    [
      'coins in satoshis',
      { value: '0.5', rate: 1, baseCurrencyCode: 'btc', areSatsDisplayed: true },
      '50000000',
    ],
    ['coins in yen', { value: '0.001', baseCurrencyCode: 'jpy' }, '50'],
    ['no amount', { value: '' }, null],
  ])('fills a field with %s', (_, changes, expected) => {
    const options = { ...field, areSatsDisplayed: false, baseCurrencyToSats: false, ...changes };
    expect(parseCryptoToFormattedBaseCurrency(options)).toBe(expected);
  });
  it('cuts coins bought for an amount, so that it is never exceeded', () => {
    const options = { value: '1', rate: 3, cryptoDecimals: 8, areSatsDisplayed: false };
    expect(parseBaseCurrencyToFormattedCrypto({ ...options, isCryptoInSats: false })).toBe(
      '0.33333333',
    );
    expect(parseBaseCurrencyToFormattedCrypto({ ...options, isCryptoInSats: true })).toBe(
      '33333333',
    );
  });
});
