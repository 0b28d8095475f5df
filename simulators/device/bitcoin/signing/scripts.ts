/*
 * Turns keys, addresses and data into the scripts that outputs carry. Keys of the device go
 * straight through `scriptOfKey`, while an address is offered to one reader after another until
 * one of them recognises it. A reader answers undefined for an address that it cannot accept, and
 * only `scriptOfAddress` turns that into an error.
 */
import { concatBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { bech32, bech32m, createBase58check } from '@scure/base';
import { dataError } from '../../failure';
import {
  cashAddress,
  hash160,
  keyHashAddress,
  type ScriptType,
  scriptHashAddress,
  taprootOutputKey,
} from '../addresses';
import type { Coin } from '../coins';

const base58check = createBase58check(sha256);

export const payToKeyHash = (hash: Uint8Array) =>
  concatBytes(Uint8Array.of(0x76, 0xa9, 20), hash, Uint8Array.of(0x88, 0xac));
const payToScriptHash = (hash: Uint8Array) =>
  concatBytes(Uint8Array.of(0xa9, 20), hash, Uint8Array.of(0x87));
/**
 * Version 0 is written as 0x00 and the others as 0x51 to 0x60, so version 1 gives 0x51.
 */
export const payToWitness = (version: number, program: Uint8Array) =>
  concatBytes(Uint8Array.of(version && 0x50 + version, program.length), program);

/** Writes the script that pays to a key of the device's own. */
export function scriptOfKey(scriptType: ScriptType, publicKey: Uint8Array): Uint8Array {
  const hash = hash160(publicKey);
  if (scriptType === 'SPENDADDRESS') return payToKeyHash(hash);
  if (scriptType === 'SPENDWITNESS') return payToWitness(0, hash);
  if (scriptType === 'SPENDTAPROOT') return payToWitness(1, taprootOutputKey(publicKey));
  // What remains is segwit nested in a script hash: the witness script is itself hashed and paid
  // to.
  return payToScriptHash(hash160(payToWitness(0, hash)));
}

function readCashAddress(coin: Coin, address: string): Uint8Array | undefined {
  const full = address.includes(':') ? address : `${coin.cashaddr}:${address}`;
  const letters = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
  const words = [...full.slice(full.indexOf(':') + 1)].map((letter) => letters.indexOf(letter));
  // Of 42 letters, 8 are the checksum. The other 34 hold 170 bits: 21 bytes and 2 bits of padding.
  if (words.length !== 42 || words.includes(-1)) return undefined;
  const payload = bech32.fromWordsUnsafe(words.slice(0, -8));
  const hash = payload?.slice(1);
  const type = payload?.[0] === 8 ? 1 : 0;
  // The checksum was cut off unread, so encoding again and comparing is what verifies it. This
  // also refuses type bytes other than 0 and 8, and an address in capitals.
  if (!hash || cashAddress(coin.cashaddr!, type, hash) !== full) return undefined;
  return type ? payToScriptHash(hash) : payToKeyHash(hash);
}

function readWitnessAddress(coin: Coin, address: string): Uint8Array | undefined {
  for (const encoding of [bech32, bech32m]) {
    const decoded = encoding.decodeUnsafe(address as `${string}1${string}`, 90);
    if (!decoded || decoded.prefix !== coin.bech32) continue;
    const [version = 0, ...words] = decoded.words;
    const program = encoding.fromWordsUnsafe(words);
    // Version 0 must come in bech32 and versions 1 to 16 in bech32m; the same letters under the
    // wrong encoding are refused.
    const isRightForm = (version === 0) === (encoding === bech32) && version <= 16;
    const isRightSize = version === 0 ? [20, 32].includes(program?.length ?? 0) : true;
    if (program && isRightForm && isRightSize) return payToWitness(version, program);
  }
  return undefined;
}

function readPlainAddress(coin: Coin, address: string): Uint8Array | undefined {
  try {
    // The hash is the last 20 bytes, whatever the length of the coin's prefix. The prefix is not
    // looked at here but checked by the comparisons below.
    const hash = base58check.decode(address).slice(-20);
    // An address belongs to this coin when it comes out the same after decoding and encoding.
    const plain = { ...coin, cashaddr: undefined };
    if (keyHashAddress(plain, hash) === address) return payToKeyHash(hash);
    if (scriptHashAddress(plain, hash) === address) return payToScriptHash(hash);
  } catch {
    // The address has a wrong letter or a wrong checksum.
  }
  return undefined;
}

/**
 * A coin with `cashaddr` or `bech32` still accepts plain addresses, because a reader that fails
 * lets the next one try.
 */
export function scriptOfAddress(coin: Coin, address: string): Uint8Array {
  const script =
    (coin.cashaddr && readCashAddress(coin, address)) ||
    (coin.bech32 && readWitnessAddress(coin, address)) ||
    readPlainAddress(coin, address);
  if (!script) throw dataError('Invalid address');
  return script;
}

export const dataScript = (data: Uint8Array) => {
  // Lengths up to 75 are their own push opcode, while longer data needs 0x4c in front: 80 bytes
  // begin with 6a 4c 50.
  const push = data.length < 76 ? [data.length] : [0x4c, data.length];
  return concatBytes(Uint8Array.of(0x6a, ...push), data);
};
