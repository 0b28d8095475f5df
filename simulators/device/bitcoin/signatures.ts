import { concatBytes, getChunkSize, utf8ToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { addressOf, type ScriptType } from './addresses';
import type { Coin } from './coins';

// The first byte of a signature tells the kind of address (BIP-137): 31 and up a plain one, 35 nested
// segwit, 39 native segwit.
const FIRST_BYTE: Partial<Record<ScriptType, number>> = {
  SPENDADDRESS: 31,
  SPENDP2SHWITNESS: 35,
  SPENDWITNESS: 39,
};

export function messageDigest(coin: Coin, message: Uint8Array): Uint8Array {
  const header = utf8ToBytes(coin.signedMessageHeader);
  const text = [getChunkSize(header.length), header, getChunkSize(message.length), message];
  return sha256(sha256(concatBytes(...text)));
}

export function signMessage(
  coin: Coin,
  {
    message,
    privateKey,
    scriptType,
  }: { message: Uint8Array; privateKey: Uint8Array; scriptType: ScriptType },
): Uint8Array {
  const options = { prehash: false, format: 'recovered' } as const;
  const signature = secp256k1.sign(messageDigest(coin, message), privateKey, options);
  const first = FIRST_BYTE[scriptType];
  if (first === undefined) throw new Error('no message signatures for this kind of address');
  return concatBytes(Uint8Array.of(first + signature[0]!), signature.subarray(1));
}

/** Tells whether the key behind the address made the signature. */
export function isMessageSignedBy(
  coin: Coin,
  { address, message, signature }: { address: string; message: Uint8Array; signature: Uint8Array },
): boolean {
  const first = signature[0];
  if (signature.length !== 65 || first === undefined || first < 27 || first > 42) return false;
  const isCompressed = first >= 31;
  const recovery = (first - 27) & 3;
  let publicKey: Uint8Array;
  try {
    const recovered = concatBytes(Uint8Array.of(recovery), signature.subarray(1));
    const options = { prehash: false };
    publicKey = secp256k1.recoverPublicKey(recovered, messageDigest(coin, message), options);
  } catch {
    return false;
  }
  if (!isCompressed) publicKey = secp256k1.Point.fromBytes(publicKey).toBytes(false);
  // Some wallets write 31 whatever the kind of address, so each kind is tried.
  const named = (Object.keys(FIRST_BYTE) as ScriptType[]).filter(
    (type) => FIRST_BYTE[type]! <= first && first < FIRST_BYTE[type]! + 4,
  );
  const kinds = first < 35 ? (Object.keys(FIRST_BYTE) as ScriptType[]) : named;
  const asWritten = (text: string) => text.replace(new RegExp(`^${coin.cashaddr}:`), '');
  return kinds.some((type) => {
    const own = (isCompressed || type === 'SPENDADDRESS') && addressOf(coin, type, publicKey);
    return own && asWritten(own) === asWritten(address);
  });
}
