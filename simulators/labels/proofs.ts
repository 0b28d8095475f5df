// Signatures of phones and devices are checked here with other means than they are made with.
import { createPublicKey, type KeyObject, verify, X509Certificate } from 'node:crypto';
import { concatBytes, getChunkSize, hexToBytes, utf8ToBytes } from '@korvel/utils';

const toBase64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64url');

/** The key is a point of P-256: 0x04, x, y. */
function readKey(publicKey: string): KeyObject {
  const point = hexToBytes(publicKey);
  if (point.length !== 65 || point[0] !== 4) throw new Error('no uncompressed key of P-256');
  const [x, y] = [point.subarray(1, 33), point.subarray(33)].map(toBase64);
  return createPublicKey({ key: { kty: 'EC', crv: 'P-256', x, y }, format: 'jwk' });
}

const frame = (...parts: Uint8Array[]) =>
  concatBytes(...parts.flatMap<Uint8Array>((part) => [getChunkSize(part.length), part]));

const numberBytes = (value: number) => {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return new Uint8Array(bytes);
};

export type SpaceRequest = { publicKey: string; proof: string; challenge: string; size: number };

const isSignedByPhone = (
  { publicKey, proof }: SpaceRequest,
  header: string,
  ...parts: Uint8Array[]
) =>
  /^[0-9a-f]{128}$/.test(proof) &&
  verify(
    'sha256',
    frame(utf8ToBytes(header), ...parts),
    { key: readKey(publicKey), dsaEncoding: 'ieee-p1363' },
    hexToBytes(proof),
  );

export const isTransferProven = (request: SpaceRequest & { ownerId: string }): boolean =>
  isSignedByPhone(
    request,
    'EvoluAddSpaceToOwnerV1',
    hexToBytes(request.publicKey),
    utf8ToBytes(request.ownerId),
    hexToBytes(request.challenge),
    numberBytes(request.size),
  );

export type Registration = SpaceRequest & {
  /** The device answers its own certificate first, in DER. */
  certificateChain: string[];
  signature: string;
};

/** Tells whether the phone's key and a genuine device have signed for the same challenge and size. */
export function isRegistrationProven(request: Registration, rootKey: string): boolean {
  const parts = [hexToBytes(request.challenge), numberBytes(request.size)];
  const [device, authority, ...more] = request.certificateChain.map(
    (certificate) => new X509Certificate(hexToBytes(certificate)),
  );
  if (!device || !authority || more.length) return false;
  return (
    isSignedByPhone(request, 'EvoluSignRegistrationRequest', ...parts) &&
    authority.verify(readKey(rootKey)) &&
    device.verify(authority.publicKey) &&
    verify(
      'sha256',
      frame(utf8ToBytes('EvoluSignRegistrationRequestV1:'), ...parts),
      device.publicKey,
      hexToBytes(request.signature),
    )
  );
}
