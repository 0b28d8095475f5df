import { bitcoinValidator as addressValidator } from '@velto-networks/bitcoin';
import type { NetworkSymbol } from '@velto-networks/core';
import { expect, it } from 'vitest';

import {
  autocorrectAddress,
  checkIsAddressNotUsedNotChecksummed,
  isAddressDeprecated,
  isTaprootAddress,
} from './addresses';

const TAPROOT = 'bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqzk5jj0';
const SEGWIT = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const CASHADDR = 'qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a';

it.each<[string, NetworkSymbol, ReturnType<typeof autocorrectAddress>]>([
  [SEGWIT.toUpperCase(), 'btc', { corrected: SEGWIT, type: 'lowercase' }],
  [SEGWIT, 'btc', null],
  [`BC1Q${'Q'.repeat(38)}`, 'btc', null],
  [CASHADDR, 'bch', { corrected: `bitcoincash:${CASHADDR}`, type: 'bchPrefix' }],
  [
    `BITCOINCASH:${CASHADDR.toUpperCase()}`,
    'bch',
    { corrected: `bitcoincash:${CASHADDR}`, type: 'lowercase' },
  ],
  [`${CASHADDR}q`, 'bch', null],
])('corrects %s of %s', (address, symbol, correction) => {
  expect(autocorrectAddress({ addressValidator, address, symbol })).toEqual(correction);
});

it.each<[string, NetworkSymbol, string | undefined]>([
  ['3P14159f73E4gFr7JterCCQh9QjiTjiZrG', 'ltc', 'LTC_ADDRESS_INFO_URL'],
  ['3P14159f73E4gFr7JterCCQh9QjiTjiZrg', 'ltc', undefined],
  ['1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu', 'bch', 'HELP_CENTER_CASHADDR_URL'],
  ['1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu', 'btc', undefined],
])('knows whether %s is an old form of %s', (address, symbol, link) => {
  expect(isAddressDeprecated({ addressValidator, address, symbol })).toBe(link);
});

it('tells a taproot address from others', () => {
  expect([TAPROOT, TAPROOT.toUpperCase(), SEGWIT, `${TAPROOT}q`, ''].map(isTaprootAddress)).toEqual(
    [true, true, false, false, false],
  );
});

it('asks to look twice at an unused EVM address without a checksum', () => {
  const checksummed = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
  const set: unknown[] = [];
  const check = (address: string, total: number) =>
    checkIsAddressNotUsedNotChecksummed(
      address,
      { history: { total } },
      (value) => set.push(value),
      (value) => set.push(value),
    );
  expect(check(checksummed.toLowerCase(), 0)).toBe(true);
  expect(check(checksummed.toLowerCase(), -1)).toBe(true);
  expect(check(checksummed, 0)).toBe(false);
  expect(set).toEqual([]);
  expect(check(checksummed.toLowerCase(), 3)).toBe(false);
  expect(set).toEqual([checksummed, true]);
});
