// SLIP-21 derives the symmetric keys of a wallet.
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';

export function symmetricKey(seed: Uint8Array, labels: readonly string[]): Uint8Array {
  let node = hmac(sha512, utf8ToBytes('Symmetric key seed'), seed);
  for (const label of labels)
    node = hmac(sha512, node.subarray(0, 32), concatBytes(Uint8Array.of(0), utf8ToBytes(label)));
  return node.slice(32);
}
