// SLIP-10 derives private keys of the curves that BIP-32 does not cover.
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import { bytesToNumberBE, numberToBytesBE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { HARDENED } from './path';

type Node = { key: Uint8Array; chainCode: Uint8Array };

const SALT = { ed25519: 'ed25519 seed', nist256p1: 'Nist256p1 seed' } as const;
const ORDER = p256.Point.Fn.ORDER;

export type Slip10Curve = keyof typeof SALT;

const split = (hash: Uint8Array): Node => ({ key: hash.slice(0, 32), chainCode: hash.slice(32) });

const isP256Key = (key: Uint8Array) => {
  const number = bytesToNumberBE(key);
  return number > 0n && number < ORDER;
};

function indexBytes(index: number): Uint8Array {
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, index);
  return bytes;
}

function master(curve: Slip10Curve, seed: Uint8Array): Node {
  let hash = hmac(sha512, utf8ToBytes(SALT[curve]), seed);
  while (curve === 'nist256p1' && !isP256Key(hash.subarray(0, 32)))
    hash = hmac(sha512, utf8ToBytes(SALT[curve]), hash);
  return split(hash);
}

function child(curve: Slip10Curve, { key, chainCode }: Node, index: number): Node {
  const isHardened = index >= HARDENED;
  if (curve === 'ed25519') {
    if (!isHardened) throw new Error('Ed25519 has hardened children alone');
    return split(hmac(sha512, chainCode, concatBytes(Uint8Array.of(0), key, indexBytes(index))));
  }
  const parent = isHardened ? concatBytes(Uint8Array.of(0), key) : p256.getPublicKey(key, true);
  let data = concatBytes(parent, indexBytes(index));
  for (;;) {
    const made = split(hmac(sha512, chainCode, data));
    const offset = bytesToNumberBE(made.key);
    const sum = (offset + bytesToNumberBE(key)) % ORDER;
    if (offset < ORDER && sum !== 0n)
      return { key: numberToBytesBE(sum, 32), chainCode: made.chainCode };
    data = concatBytes(Uint8Array.of(1), made.chainCode, indexBytes(index));
  }
}

export const deriveSlip10 = (curve: Slip10Curve, seed: Uint8Array, path: readonly number[]): Node =>
  path.reduce((node, index) => child(curve, node, index), master(curve, seed));
