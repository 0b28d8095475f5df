// Cardano's keys come from the Icarus master key of CIP-3, by BIP32-Ed25519.
import { pbkdf2Sync } from 'node:crypto';
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToNumberLE, numberToBytesLE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { mnemonicToEntropy } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { isHardened } from '../keys/path';
import { isShamirShare } from '../keys/shamir';
import type { Wallet } from '../keys/wallet';

export type CardanoKey = { left: Uint8Array; right: Uint8Array; chainCode: Uint8Array };

const LIMIT = 1n << 256n;
const { BASE, Fn } = ed25519.Point;

export const publicKeyOf = ({ left }: CardanoKey): Uint8Array =>
  BASE.multiply(Fn.create(bytesToNumberLE(left))).toBytes();

export function masterKey({ mnemonic, passphrase }: Pick<Wallet, 'mnemonic' | 'passphrase'>) {
  const entropy = mnemonicToEntropy(mnemonic, wordlist);
  const bytes = new Uint8Array(pbkdf2Sync(passphrase, entropy, 4096, 96, 'sha512'));
  bytes[0] = bytes[0]! & 0xf8;
  bytes[31] = (bytes[31]! & 0x1f) | 0x40;
  return { left: bytes.slice(0, 32), right: bytes.slice(32, 64), chainCode: bytes.slice(64) };
}

/** Makes the master key as SLIP-23 does, from the seed of a wallet that has no BIP-39 words. */
export function masterKeyFromSeed(seed: Uint8Array): CardanoKey {
  const drawn = hmac(sha512, utf8ToBytes('ed25519 cardano seed'), seed);
  const bytes = sha512(drawn.subarray(0, 32));
  bytes[0] = bytes[0]! & 0xf8;
  bytes[31] = (bytes[31]! & 0x1f) | 0x40;
  return { left: bytes.slice(0, 32), right: bytes.slice(32), chainCode: drawn.slice(32) };
}

function child(parent: CardanoKey, index: number): CardanoKey {
  const number = new Uint8Array(4);
  new DataView(number.buffer).setUint32(0, index, true);
  const [tag, key] = isHardened(index)
    ? [0, concatBytes(parent.left, parent.right)]
    : [2, publicKeyOf(parent)];
  const hash = (offset: number) =>
    hmac(sha512, parent.chainCode, concatBytes(Uint8Array.of(tag + offset), key, number));
  const offsets = hash(0);
  const left = 8n * bytesToNumberLE(offsets.subarray(0, 28)) + bytesToNumberLE(parent.left);
  const right = bytesToNumberLE(offsets.subarray(32)) + bytesToNumberLE(parent.right);
  return {
    left: numberToBytesLE(left % LIMIT, 32),
    right: numberToBytesLE(right % LIMIT, 32),
    chainCode: hash(1).slice(32),
  };
}

const masters = new WeakMap<Wallet, CardanoKey>();

export function deriveCardano(wallet: Wallet, path: readonly number[]): CardanoKey {
  const master =
    masters.get(wallet) ??
    (isShamirShare(wallet.mnemonic) ? masterKeyFromSeed(wallet.seed) : masterKey(wallet));
  masters.set(wallet, master);
  return path.reduce(child, master);
}

/** Signs as Ed25519 does, with the second half of the key in the place of a hashed seed. */
export function sign(key: CardanoKey, message: Uint8Array): Uint8Array {
  const hash = (...parts: Uint8Array[]) =>
    Fn.create(bytesToNumberLE(sha512(concatBytes(...parts, message))));
  const nonce = hash(key.right);
  const point = BASE.multiply(nonce).toBytes();
  const scalar = Fn.create(bytesToNumberLE(key.left));
  const answer = Fn.create(nonce + hash(point, publicKeyOf(key)) * scalar);
  return concatBytes(point, numberToBytesLE(answer, 32));
}
