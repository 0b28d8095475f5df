import { concatBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { hash160, type PaymentType, p2shScript, witnessScript } from './scripts';

const CHECK_MULTISIG = 0xae;
const smallNumber = (value: number) => 0x50 + value;

/** Locks coins for so many of the keys together; the order of the keys matters. */
export function multisigToScript(
  publicKeys: readonly Uint8Array[],
  needed: number,
  type: Exclude<PaymentType, 'p2tr'>,
): Uint8Array {
  const count = publicKeys.length;
  if (!(needed >= 1 && needed <= count && count <= 15))
    throw new RangeError(`${needed} of ${count} keys cannot share coins`);
  const script = concatBytes(
    Uint8Array.of(smallNumber(needed)),
    ...publicKeys.map((key) => concatBytes(Uint8Array.of(key.length), key)),
    Uint8Array.of(smallNumber(count), CHECK_MULTISIG),
  );
  if (type === 'p2pkh') return p2shScript(hash160(script));
  const segwit = witnessScript(0, sha256(script));
  return type === 'p2wpkh' ? segwit : p2shScript(hash160(segwit));
}
