// The host's half of pairing: what it proves to the device, and what it wants proved.
import {
  codeEntryCommitment,
  cpaceHostTag,
  createCpaceShare,
  deriveCpaceKey,
  KhpPairingMethod,
  nfcTag,
  pairingCode,
  qrCodeContent,
} from '@korvel/messages/khp';
import { bytesToHex, concatBytes, equalBytes, hexToBytes } from '@korvel/utils';
import type { KhpHandshakeCredentials } from './state';

/** By the name that settings use. */
export function getKhpPairingMethod(
  method: KhpPairingMethod | keyof typeof KhpPairingMethod,
): KhpPairingMethod {
  const found = typeof method === 'string' ? KhpPairingMethod[method] : method;
  if (KhpPairingMethod[found] === undefined) throw new Error('Unknown pairing method');
  return found;
}

const KEY_LENGTH = 32;

/** The private key carries what else the shared secret is made from: public key and handshake hash. */
export function getCpaceHostKeys(code: Uint8Array, handshakeHash: Uint8Array) {
  const { secretKey, publicKey } = createCpaceShare({ password: code, sessionId: handshakeHash });
  return { publicKey, privateKey: concatBytes(secretKey, publicKey, handshakeHash) };
}

/** Proves that the host knows the code; the shared key itself stays here. */
export function getSharedSecret(devicePublicKey: Uint8Array, privateKey: Uint8Array): Uint8Array {
  const publicKey = privateKey.subarray(KEY_LENGTH, 2 * KEY_LENGTH);
  const key = deriveCpaceKey({
    secretKey: privateKey.subarray(0, KEY_LENGTH),
    remotePublicKey: devicePublicKey,
    sessionId: privateKey.subarray(2 * KEY_LENGTH),
    initiator: { publicKey: devicePublicKey },
    responder: { publicKey },
  });
  return cpaceHostTag(key, publicKey);
}

/** The device opens its commitment: only who made it before the challenge came could know this code. */
export function validateCodeEntryTag(
  credentials: KhpHandshakeCredentials,
  code: string,
  secret: string,
): void {
  const { handshakeHash, handshakeCommitment, codeEntryChallenge } = credentials;
  const bytes = hexToBytes(secret);
  if (!handshakeCommitment || !codeEntryChallenge) throw new Error('Code entry has not begun');
  if (!equalBytes(codeEntryCommitment(bytes), handshakeCommitment))
    throw new Error('Code entry: the commitment does not fit');
  if (pairingCode(handshakeHash, bytes, codeEntryChallenge) !== code)
    throw new Error('Code entry: the code does not fit');
}

export function validateQrCodeTag(
  { handshakeHash }: KhpHandshakeCredentials,
  scanned: string,
  secret: string,
): void {
  if (bytesToHex(qrCodeContent(handshakeHash, hexToBytes(secret))) !== scanned.toLowerCase())
    throw new Error('QR code: the secret does not fit');
}

export function validateNfcTag(
  { handshakeHash }: KhpHandshakeCredentials,
  tag: string,
  nfcSecret: Uint8Array,
): void {
  if (!equalBytes(nfcTag(handshakeHash, nfcSecret), hexToBytes(tag)))
    throw new Error('NFC: the tag does not fit');
}
