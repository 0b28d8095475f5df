import type { LinkTokenInfo } from '@korvel/blockchain-link-types';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import { accountSearchFn } from './accountSearch';

const token = (overrides: Partial<LinkTokenInfo> = {}): LinkTokenInfo => ({
  standard: 'ERC20',
  contract: '0xAAA',
  decimals: 6,
  balance: '1000000',
  ...overrides,
});

describe('searching accounts', () => {
  const account = createAccount('eth', {
    descriptor: '0xAbC1',
    tokens: [token({ name: 'Tether', balance: '5' }), token({ name: 'Spam', balance: '0' })],
  });
  const find = (text: string, options = {}) =>
    accountSearchFn(account, text, { accountLabel: 'Savings', ...options });

  it.each(['', '  ETH ', 'ethereum', '#1 normal', '0xabc1', 'saving', 'teth'])(
    'finds "%s"',
    (text) => {
      expect(find(text)).toBe(true);
    },
  );
  it.each(['0xabc', 'spam', 'btc', '#2'])('does not find "%s"', (text) => {
    expect(find(text)).toBe(false);
  });
  it('keeps to the coins of the filter', () => {
    expect(find('', { coinsFilter: ['btc'] })).toBe(false);
    expect(find('', { coinsFilter: 'eth' })).toBe(true);
  });
});
