import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { TEST_MNEMONIC } from '@velto-simulators/device';
import { describe, expect, it } from 'vitest';
import { formatAmount, getLabel } from '../api/common/labels';
import { getMessageHex, hexToText, messageToHex } from '../api/common/messages';
import { getOriginalTxids, getPreviousTxids } from '../api/common/transactionIds';
import { getBech32Network, getBitcoinNetworkOrThrow, getCoinInfoOrThrow } from '../data/coinInfo';
import { comparePath, getHDPath, getScriptType, getSerializedPath, validatePath } from './paths';
import {
  convertMultisigPubKey,
  convertTaprootXpub,
  convertXpub,
  resolveDescriptorForTaproot,
  toCanonicalDescriptor,
  xpubDerive,
} from './xpub';

describe('paths', () => {
  it.each(["m/84'/0'/0'/0/5", 'm', "m/10025'/0'/0'/1'"])('reads and writes %s', (path) => {
    expect(getSerializedPath(getHDPath(path))).toBe(path);
  });

  it.each([
    '',
    "44'/0'",
    'm/',
    'm//0',
    "m/2147483648'",
    'm/-1',
    'm/0x1',
    "m/1''",
    [1.5],
    [2 ** 32],
    5,
  ])('refuses %j', (path) => {
    expect(() => validatePath(path as string)).toThrow(
      expect.objectContaining({ code: 'Method_InvalidParameter' }),
    );
  });

  it('know their length, order and kind', () => {
    expect(validatePath('m/44h/0h', 2)).toEqual(getHDPath("m/44'/0'"));
    expect(() => validatePath("m/44'/0'", 3)).toThrow();
    const sorted = ["m/44'/0'/1'", "m/44'/0'/0'/1", "m/44'/0'/0'"].map(getHDPath).sort(comparePath);
    expect(sorted.map(getSerializedPath)).toEqual(["m/44'/0'/0'", "m/44'/0'/0'/1", "m/44'/0'/1'"]);
    const kinds = ["m/44'", "m/49'", "m/84'", "m/86'", 'm/84', 'm']
      .map(getHDPath)
      .map(getScriptType);
    expect(kinds).toEqual([
      'SPENDADDRESS',
      'SPENDP2SHWITNESS',
      'SPENDWITNESS',
      'SPENDTAPROOT',
      undefined,
      undefined,
    ]);
  });
});

describe('extended keys', () => {
  const coin = getBitcoinNetworkOrThrow('btc');
  const account = HDKey.fromMasterSeed(mnemonicToSeedSync(TEST_MNEMONIC)).derive("m/84'/0'/0'");
  const xpub = account.publicExtendedKey;
  // As BIP-84 prints it.
  const zpub =
    'zpub6rFR7y4Q2AijBEqTUquhVz398htDFrtymD9xYYfG1m4wAcvPhXNfE3EfH1r1ADqtfSdVCToUG868RvUUkgDKf31mGDtKsAYz2oz2AGutZYs';
  const native = getBech32Network(coin) ?? coin.network;

  it('change their kind and nothing else', () => {
    expect(convertXpub(xpub, coin.network, native)).toBe(zpub);
    expect(convertXpub(zpub, native, coin.network)).toBe(xpub);
    expect(() => convertXpub(zpub, coin.network, native)).toThrow();
  });

  it('know their children', () => {
    const child = (index: number) => account.deriveChild(index).publicExtendedKey;
    xpubDerive(xpub, child(0), 0, coin.network);
    expect(() => xpubDerive(xpub, child(1), 0, coin.network)).toThrow('Invalid public key');
  });

  it('become records in shared wallets', () => {
    const multisig = { m: 1, pubkeys: [{ node: xpub, address_n: [0, 1] }] };
    const { multisig: converted } = convertMultisigPubKey(coin.network, { multisig });
    expect(converted?.pubkeys?.[0]).toMatchObject({ address_n: [0, 1], node: { depth: 3 } });
  });

  it('have one descriptor for a taproot account', () => {
    const written = `tr([73c5da0a/86h/0h/0h]${xpub}/<0;1>/*)`;
    const wanted = `tr([73c5da0a/86'/0'/0']${xpub}/<0;1>/*)`;
    expect(toCanonicalDescriptor(`${written}#xf07c0qd`)).toBe(wanted);
    expect(convertTaprootXpub(wanted, 'apostrophe-to-h')).toBe(written);
    expect(toCanonicalDescriptor(xpub)).toBe(xpub);
    const response = { xpub, serializedPath: "m/86'/0'/0'" };
    expect(
      resolveDescriptorForTaproot({ response, publicKey: { descriptor: `${written}#xf07c0qd` } }),
    ).toEqual({ xpub: wanted, checksum: 'xf07c0qd' });
    expect(
      resolveDescriptorForTaproot({ response, publicKey: { root_fingerprint: 0x1a2b } }).xpub,
    ).toMatch(/^tr\(\[00001a2b\/86'\/0'\/0'\]xpub/);
  });
});

it('turns messages into what the device takes, and back into text', () => {
  expect(getMessageHex({ message: 'abc' })).toBe('616263');
  expect(messageToHex('0xAB')).toBe('ab');
  expect(['616263', 'ff'].map(hexToText)).toEqual(['abc', 'ff']);
  expect(() => messageToHex('abc')).toThrow('Message is not hexadecimal');
});

it('knows which earlier transactions a device has to see', () => {
  const old = { prev_hash: 'a', address_n: "m/84'/0'/0'/0/0" };
  const taproot = { prev_hash: 'b', script_type: 'SPENDTAPROOT' } as const;
  expect(getPreviousTxids([old, old, taproot], 'btc')).toEqual(['a', 'b']);
  expect(getPreviousTxids([taproot], 'btc')).toEqual([]);
  expect(getPreviousTxids([old], 'zec', { version: 5 })).toEqual([]);
  expect(getPreviousTxids([old], 'zec', { version: 4 })).toEqual(['a']);
  expect(getOriginalTxids([{ orig_hash: 'c' }], [{}, { orig_hash: 'c' }])).toEqual(['c']);
});

it('names coins and amounts', () => {
  const coin = getCoinInfoOrThrow('btc');
  expect(getLabel('Sign #NETWORK message', coin)).toBe('Sign Bitcoin message');
  expect(getLabel('Sign #NETWORK message', undefined)).toBe('Sign message');
  expect(formatAmount('150000', coin)).toBe('0.0015 BTC');
});
