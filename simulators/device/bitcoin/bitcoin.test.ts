import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { expect, it } from 'vitest';
import { parsePath } from '../keys/path';
import { deriveSlip10 } from '../keys/slip10';
import { createWallet } from '../keys/wallet';
import { addressOf, extendedKey, hash160, keyHashAddress, type ScriptType } from './addresses';
import { COINS } from './coins';
import { isMessageSignedBy, signMessage } from './signatures';

const wallet = createWallet(`${'abandon '.repeat(11)}about`, '');
const coinOf = (shortcut: string) => COINS.find((coin) => coin.shortcut === shortcut)!;

it.each<[string, ScriptType, string, string]>([
  ['BTC', 'SPENDADDRESS', "m/44'/0'/0'/0/0", '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA'],
  ['TEST', 'SPENDP2SHWITNESS', "m/49'/1'/0'/0/0", '2Mww8dCYPUpKHofjgcXcBCEGmniw9CoaiD2'],
  ['BTC', 'SPENDWITNESS', "m/84'/0'/0'/0/0", 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  [
    'BTC',
    'SPENDTAPROOT',
    "m/86'/0'/0'/0/0",
    'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
  ],
])('%s %s at %s', (shortcut, scriptType, path, address) => {
  const { publicKey } = wallet.node(parsePath(path));
  expect(addressOf(coinOf(shortcut), scriptType, publicKey!)).toBe(address);
});

it('writes Bitcoin Cash addresses', () => {
  // The specification of the address format prints this pair.
  const hash = hexToBytes('76a04053bda0a88bda5177b86a15c3b29f559873');
  expect(keyHashAddress(coinOf('BCH'), hash)).toBe(
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  );
});

it('writes extended keys in the versions of their kind', () => {
  const node = wallet.node(parsePath("m/84'/0'/0'"));
  expect(extendedKey(coinOf('BTC'), 'SPENDWITNESS', node)).toBe(
    'zpub6rFR7y4Q2AijBEqTUquhVz398htDFrtymD9xYYfG1m4wAcvPhXNfE3EfH1r1ADqtfSdVCToUG868RvUUkgDKf31mGDtKsAYz2oz2AGutZYs',
  );
  expect(extendedKey(coinOf('BTC'), 'SPENDADDRESS', node)).toBe(node.publicExtendedKey);
});

it.each([
  ['ed25519', "m/0'", '68e0fe46dfb67e368c75379acec591dad19df3cde26e63b93a8e704f1dade7a3'],
  ['nist256p1', "m/0'", '6939694369114c67917a182c59ddb8cafc3004e63ca5d3b84403ba8613debc0c'],
] as const)('derives %s as SLIP-10 prints it', (curve, path, key) => {
  const seed = hexToBytes('000102030405060708090a0b0c0d0e0f');
  expect(bytesToHex(deriveSlip10(curve, seed, parsePath(path)).key)).toBe(key);
});

it.each<[string, ScriptType]>([
  ['BTC', 'SPENDADDRESS'],
  ['LTC', 'SPENDP2SHWITNESS'],
  ['BTC', 'SPENDWITNESS'],
  ['BCH', 'SPENDADDRESS'],
])('signs and verifies messages of %s %s', (shortcut, scriptType) => {
  const coin = coinOf(shortcut);
  const { privateKey, publicKey } = wallet.node(parsePath("m/44'/0'/0'/0/0"));
  const address = addressOf(coin, scriptType, publicKey!)!;
  const message = utf8ToBytes('I own this');
  const signature = signMessage(coin, { message, privateKey: privateKey!, scriptType });
  expect(isMessageSignedBy(coin, { address, message, signature })).toBe(true);
  const other = keyHashAddress(coin, hash160(message));
  expect(isMessageSignedBy(coin, { address: other, message, signature })).toBe(false);
  const changed = utf8ToBytes('I own that');
  expect(isMessageSignedBy(coin, { address, message: changed, signature })).toBe(false);
});
