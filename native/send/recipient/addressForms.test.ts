import { bitcoinValidator as addressValidator } from '@velto-networks/bitcoin';
import type { NetworkSymbol } from '@velto-networks/core';
import { expect, it } from 'vitest';
import { autocorrectAddress, isAddressDeprecated } from './addressForms';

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
