// Signed texts in the compact form of RFC 7515: header, payload and signature, joined by points.

import { err, ok, parseJSON, type Result } from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import { base64, base64urlnopad } from '@scure/base';

export type JwsError = 'malformed' | 'wrong-algorithm' | 'wrong-signature';

const utf8 = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

/** What stands before the 65 bytes of the point in the DER form of every P-256 public key. */
const P256_HEADER = '3059301306072a8648ce3d020106082a8648ce3d030107034200';

/** The point of a P-256 public key in PEM. */
export function readPemPublicKey(pem: string): Uint8Array {
  const der = base64.decode(pem.replace(/-----[A-Z ]+-----/g, '').replace(/\s/g, ''));
  const header = Array.from(der.slice(0, 26), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  );
  if (header !== P256_HEADER || der.length !== 91) throw new Error('not a P-256 public key');
  return der.slice(26);
}

/**
 * The payload's text, when one of the keys signed it with ES256. The signature covers the original
 * text, so nothing is read and written again before it is checked; and the algorithm is ours to
 * name: a header could ask for "none".
 */
export function readSignedText(jws: string, pemKeys: readonly string[]): Result<string, JwsError> {
  const parts = jws.split('.');
  const [header = '', payload = '', signature = ''] = parts;
  if (parts.length !== 3 || !header || !signature) return err('malformed');
  try {
    const { alg, crit } =
      parseJSON<{ alg?: unknown; crit?: unknown }>(utf8(base64urlnopad.decode(header))) ?? {};
    if (alg !== 'ES256' || crit !== undefined) return err('wrong-algorithm');
    const signed = new TextEncoder().encode(`${header}.${payload}`);
    const signatureBytes = base64urlnopad.decode(signature);
    const isSigned = pemKeys.some((pem) =>
      p256.verify(signatureBytes, signed, readPemPublicKey(pem), {
        lowS: false,
        format: 'compact',
      }),
    );
    return isSigned ? ok(utf8(base64urlnopad.decode(payload))) : err('wrong-signature');
  } catch {
    return err('malformed');
  }
}
