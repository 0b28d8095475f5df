import { bytesToHex, hexToBytes } from '@korvel/utils';
import { describe, expect, it } from 'vitest';
import { addressToScript, isAddress, scriptToAddress } from './addresses';
import { multisigToScript } from './multisig';
import { networks } from './networks';
import { dataScript, readDataScript } from './scripts';

// From Bitcoin Core's key_io_valid.json (MIT), BIP-173 and BIP-350 (BSD-2-Clause), the CashAddr
// specification (MIT); the other networks' follow from their prefixes and one key hash.
const keyHash = '76a914751e76e8199196d454941c45d1b3a323f1433bd688ac';
it.each([
  [
    'bitcoin',
    '1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo',
    '76a914a31c06bd463e3923bc1aadbde48b16976c08071788ac',
  ],
  [
    'bitcoin',
    'bc1qvyq0cc6rahyvsazfdje0twl7ez82ndmuac2lhv',
    '00146100fc6343edc8c874496cb2f5bbfec88ea9b77c',
  ],
  [
    'bitcoin',
    'bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqzk5jj0',
    '512079be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798',
  ],
  [
    'testnet',
    '2NC2hEhe28ULKAJkW5MjZ3jtTMJdvXmByvK',
    'a914ce0bba75891ff9ec60148d4bd4a09ee2dc5c933187',
  ],
  [
    'testnet',
    'tb1qqqqqp399et2xygdj5xreqhjjvcmzhxw4aywxecjdzew6hylgvsesrxh6hy',
    '0020000000c4a5cad46221b2a187905e5266362b99d5e91c6ce24d165dab93e86433',
  ],
  ['litecoin', 'LVuDpNCSSj6pQ7t9Pv6d6sUkLKoqDEVUnJ', keyHash],
  ['dogecoin', 'DFpN6QqFfUm3gKNaxN6tNcab1FArL9cZLE', keyHash],
  ['zcash', 't1UYsZVJkLPeMjxEtACvSxfWuNmddpWfxzs', keyHash],
  [
    'bitcoinCash',
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    '76a91476a04053bda0a88bda5177b86a15c3b29f55987388ac',
  ],
  [
    'bitcoinCash',
    'bitcoincash:ppm2qsznhks23z7629mms6s4cwef74vcwvn0h829pq',
    'a91476a04053bda0a88bda5177b86a15c3b29f55987387',
  ],
] as const)('%s: %s', (name, address, script) => {
  expect(bytesToHex(addressToScript(address, networks[name]))).toBe(script);
  expect(scriptToAddress(hexToBytes(script), networks[name])).toBe(address);
});

it('takes the old and the short form of a Bitcoin Cash address', () => {
  const script = '76a91476a04053bda0a88bda5177b86a15c3b29f55987388ac';
  for (const address of [
    '1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu',
    'qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  ])
    expect(bytesToHex(addressToScript(address, networks.bitcoinCash))).toBe(script);
});

describe('refuses', () => {
  it.each([
    ['a broken checksum', 'bitcoin', '1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mp'],
    [
      'another network',
      'bitcoin',
      'tb1qqqqqp399et2xygdj5xreqhjjvcmzhxw4aywxecjdzew6hylgvsesrxh6hy',
    ],
    ['another network, old form', 'litecoin', '1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo'],
    [
      'taproot with the old checksum',
      'bitcoin',
      'bc1p38j9r5y49hruaue7wxjce0updqjuyyx0kh56v8s25huc6995vvpql3jow4',
    ],
    [
      'the first version with the new checksum',
      'bitcoin',
      'BC1S0XLXVLHEMJA6C4DQV22UAPCTQUPFHLXM9H8Z3K2E72Q4K9HCZ7VQ54WELL',
    ],
    ['a wrong length', 'bitcoin', 'BC1QR508D6QEJXTDG4Y5R3ZARVARYV98GJ9P'],
    ['mixed case', 'bitcoin', 'bc1qvyq0cc6rahyvsazfdje0twl7ez82ndmuac2lhV'],
    ['one changed letter', 'bitcoinCash', 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6b'],
    ['segwit on a network without it', 'bitcoinCash', 'bc1qvyq0cc6rahyvsazfdje0twl7ez82ndmuac2lhv'],
    ['Bitcoin’s script hash', 'bitcoinCash', '3EktnHQD7RiAE6uzMj2ZifT9YgRrkSgzQX'],
    ['nothing', 'zcash', ''],
  ] as const)('%s', (_, name, address) => {
    expect(isAddress(address, networks[name])).toBe(false);
  });
});

it.each([1, 75, 76, 255, 256, 0xffff])('reads %i bytes of data back', (length) => {
  const data = new Uint8Array(length).fill(7);
  expect(readDataScript(dataScript(data))).toEqual(data);
  expect(readDataScript(dataScript(data).slice(0, -1))).toBeUndefined();
});

it('locks coins for several keys, in each form that shared wallets use', () => {
  // BIP-67, its first case.
  const keys = [
    '02fe6f0a5a297eb38c391581c4413e084773ea23954d93f7753db7dc0adc188b2f',
    '02ff12471208c14bd580709cb2358d98975247d8765f92bc25eab3b2763ed605f8',
  ].map(hexToBytes);
  const addressOf = (type: 'p2pkh' | 'p2sh' | 'p2wpkh') =>
    scriptToAddress(multisigToScript(keys, 2, type), networks.bitcoin);
  expect(addressOf('p2pkh')).toBe('39bgKC7RFbpoCRbtD5KEdkYKtNyhpsNa3Z');
  expect(addressOf('p2sh')).toMatch(/^3/);
  expect(addressOf('p2wpkh')).toMatch(/^bc1q.{58}$/);
  expect(() => multisigToScript(keys, 3, 'p2pkh')).toThrow(RangeError);
});
