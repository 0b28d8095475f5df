import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { keccakAddress } from './addresses';

export type Signature = { yParity: number; r: Uint8Array; s: Uint8Array };

export function signHash(hash: Uint8Array, privateKey: Uint8Array): Signature {
  const signature = secp256k1.sign(hash, privateKey, { prehash: false, format: 'recovered' });
  return { yParity: signature[0]!, r: signature.slice(1, 33), s: signature.slice(33) };
}

/** Messages carry a signature as r, s and the parity, which is 27 or 28. */
export const asBytes = ({ yParity, r, s }: Signature) =>
  concatBytes(r, s, Uint8Array.of(27 + yParity));

/** Hashes what the signature of a personal message is about (EIP-191). */
export const messageHash = (message: Uint8Array) =>
  keccak_256(concatBytes(utf8ToBytes(`\x19Ethereum Signed Message:\n${message.length}`), message));

export function recoverAddress(hash: Uint8Array, signature: Uint8Array): Uint8Array | undefined {
  const recovery = (signature[64] ?? 0) % 27;
  if (signature.length !== 65 || recovery > 1) return undefined;
  try {
    const given = concatBytes(Uint8Array.of(recovery), signature.subarray(0, 64));
    return keccakAddress(secp256k1.recoverPublicKey(given, hash, { prehash: false }));
  } catch {
    return undefined;
  }
}
