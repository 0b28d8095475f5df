// What the user carries from the device to the host, and how each side proves that it knows it. All of
// it is bound to the handshake, so that nobody can sit between two handshakes.
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256, sha512 } from '@noble/hashes/sha2.js';
import { KhpPairingMethod } from './constants';
import { joinWithLengths } from './cpace';

const DIGITS = 6;

export const codeEntryCommitment = (secret: Uint8Array) => sha256(secret);

/** The six digits on the device's display. */
export function pairingCode(
  handshakeHash: Uint8Array,
  secret: Uint8Array,
  challenge: Uint8Array,
): string {
  const hash = sha256(
    joinWithLengths(utf8ToBytes('KHP code entry'), handshakeHash, secret, challenge),
  );
  const number = new DataView(hash.buffer, hash.byteOffset).getBigUint64(0);
  return (number % 10n ** BigInt(DIGITS)).toString().padStart(DIGITS, '0');
}

/** Key confirmation of the draft: only who has the shared key can make it. */
export function cpaceHostTag(sharedKey: Uint8Array, hostPublicKey: Uint8Array): Uint8Array {
  const key = sha512(concatBytes(utf8ToBytes('CPaceMac'), sharedKey));
  return hmac(sha512, key, joinWithLengths(hostPublicKey, new Uint8Array()));
}

/** The 16 bytes in the QR code on the device's display. */
export const qrCodeContent = (handshakeHash: Uint8Array, secret: Uint8Array) =>
  sha256(joinWithLengths(utf8ToBytes('KHP QR code'), handshakeHash, secret)).slice(0, 16);

export const qrCodeTag = (handshakeHash: Uint8Array, content: Uint8Array) =>
  sha256(concatBytes(handshakeHash, content));

/** Each side hashes the 16 bytes that it got from the other over NFC. */
export const nfcTag = (handshakeHash: Uint8Array, received: Uint8Array) =>
  sha256(concatBytes(Uint8Array.of(KhpPairingMethod.NFC), handshakeHash, received));
