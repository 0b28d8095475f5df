import { ed25519 } from '@noble/curves/ed25519.js';
import { p256 } from '@noble/curves/nist.js';
import { ml_dsa44 } from '@noble/post-quantum/ml-dsa.js';

/** May throw on a key or signature that it cannot read. */
export type VerifyFn = (
  publicKey: Uint8Array,
  signed: Uint8Array,
  signature: Uint8Array,
) => Promise<boolean>;

// Each library has defaults of its own for form and strictness: what certificates use is said here.
const VERIFY: Record<string, VerifyFn> = {
  'P-256': async (publicKey, signed, signature) =>
    p256.verify(signature, signed, publicKey, { format: 'der', prehash: true, lowS: false }),
  Ed25519: async (publicKey, signed, signature) =>
    ed25519.verify(signature, signed, publicKey, { zip215: false }),
  MLDSA44: async (publicKey, signed, signature) => ml_dsa44.verify(signature, signed, publicKey),
};

export function getVerifyFn(algorithmName: string): VerifyFn {
  const verify = Object.hasOwn(VERIFY, algorithmName) ? VERIFY[algorithmName] : undefined;
  if (!verify) throw new Error(`Unknown signature algorithm ${algorithmName}`);
  return verify;
}
