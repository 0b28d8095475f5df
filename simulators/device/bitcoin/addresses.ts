import { concatBytes } from '@korvel/utils';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToNumberBE } from '@noble/curves/utils.js';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bech32, bech32m, createBase58check } from '@scure/base';
import { HDKey } from '@scure/bip32';
import type { Coin } from './coins';

export type ScriptType = 'SPENDADDRESS' | 'SPENDP2SHWITNESS' | 'SPENDWITNESS' | 'SPENDTAPROOT';

const base58check = createBase58check(sha256);
export const hash160 = (data: Uint8Array) => ripemd160(sha256(data));

/** Version numbers are written without leading zeros, but for Bitcoin's own, which is 0. */
function versioned(version: number, payload: Uint8Array): string {
  const prefix = version > 0xff ? [version >> 8, version & 0xff] : [version];
  return base58check.encode(concatBytes(Uint8Array.from(prefix), payload));
}

/** Computes the output key that BIP-341 gives to a key without scripts. */
export function taprootOutputKey(publicKey: Uint8Array): Uint8Array {
  const internal = publicKey.slice(1);
  const point = schnorr.utils.lift_x(bytesToNumberBE(internal));
  const tweak = bytesToNumberBE(schnorr.utils.taggedHash('TapTweak', internal));
  return point.add(secp256k1.Point.BASE.multiply(tweak)).toBytes(true).slice(1);
}

export const witnessAddress = (prefix: string, version: 0 | 1, program: Uint8Array) =>
  (version ? bech32m : bech32).encode(prefix, [version, ...bech32.toWords(program)]);

const CASHADDR_LETTERS = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const CASHADDR_GENERATOR = [
  0x98f2bc8e61n,
  0x79b76d99e2n,
  0xf33e5fb3c4n,
  0xae2eabe2a8n,
  0x1e4f43e470n,
];

/** A Bitcoin Cash address of type 0 pays to a key, one of type 1 to a script. */
export function cashAddress(prefix: string, type: 0 | 1, hash: Uint8Array): string {
  const payload = bech32.toWords(Uint8Array.of(type << 3, ...hash));
  const values = [...prefix].map((letter) => letter.charCodeAt(0) & 31);
  let checksum = 1n;
  for (const value of [...values, 0, ...payload, 0, 0, 0, 0, 0, 0, 0, 0]) {
    const top = checksum >> 35n;
    checksum = ((checksum & 0x07ffffffffn) << 5n) ^ BigInt(value);
    CASHADDR_GENERATOR.forEach((generator, bit) => {
      if ((top >> BigInt(bit)) & 1n) checksum ^= generator;
    });
  }
  checksum ^= 1n;
  const check = Array.from({ length: 8 }, (_, i) =>
    Number((checksum >> BigInt(5 * (7 - i))) & 31n),
  );
  return `${prefix}:${[...payload, ...check].map((value) => CASHADDR_LETTERS[value]).join('')}`;
}

export const keyHashAddress = (coin: Coin, hash: Uint8Array) =>
  coin.cashaddr ? cashAddress(coin.cashaddr, 0, hash) : versioned(coin.p2pkh, hash);

export const scriptHashAddress = (coin: Coin, hash: Uint8Array) =>
  coin.cashaddr ? cashAddress(coin.cashaddr, 1, hash) : versioned(coin.p2sh, hash);

/** The answer is undefined when the coin has no such addresses. */
export function addressOf(
  coin: Coin,
  scriptType: ScriptType,
  publicKey: Uint8Array,
): string | undefined {
  const keyHash = hash160(publicKey);
  if (scriptType === 'SPENDADDRESS') return keyHashAddress(coin, keyHash);
  if (!coin.bech32) return undefined;
  if (scriptType === 'SPENDWITNESS') return witnessAddress(coin.bech32, 0, keyHash);
  if (scriptType === 'SPENDTAPROOT')
    return coin.hasTaproot
      ? witnessAddress(coin.bech32, 1, taprootOutputKey(publicKey))
      : undefined;
  return scriptHashAddress(coin, hash160(concatBytes(Uint8Array.of(0, 20), keyHash)));
}

/** The version bytes of an extended public key tell the kind of its addresses. */
export function extendedKey(coin: Coin, scriptType: ScriptType, node: HDKey): string {
  const versions: Partial<Record<ScriptType, number>> = {
    SPENDP2SHWITNESS: coin.ypub,
    SPENDWITNESS: coin.zpub,
  };
  const { publicKey, chainCode, depth, index, parentFingerprint } = node;
  return new HDKey({
    versions: { public: versions[scriptType] ?? coin.xpub, private: 0 },
    publicKey: publicKey ?? undefined,
    chainCode: chainCode ?? undefined,
    depth,
    index,
    parentFingerprint,
  }).publicExtendedKey;
}
