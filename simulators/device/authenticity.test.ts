import { X509Certificate } from 'node:crypto';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { ml_dsa44 } from '@noble/post-quantum/ml-dsa.js';
import { expect, it } from 'vitest';
import { proveAuthenticity, testRootKeys } from './authenticity';
import { createState } from './state';

const state = createState({ model: 'QF30', serialNumber: 'QF30TEST' });
const challenge = new Uint8Array(32).fill(7);
const proofs = proveAuthenticity(state, challenge) as Record<string, string[] & string>;
const signed = Buffer.concat([
  Buffer.of(19),
  Buffer.from('AuthenticateDevice:'),
  Buffer.of(32),
  challenge,
]);

it.each(['optiga', 'tropic'] as const)(
  'the %s chain holds for an independent judge',
  async (type) => {
    const [device, authority] = proofs[`${type}_certificates`]!.map(
      (certificate) => new X509Certificate(Buffer.from(certificate, 'hex')),
    );
    expect(device!.checkIssued(authority!)).toBe(true);
    expect(device!.verify(authority!.publicKey)).toBe(true);
    expect(device!.subject).toBe('CN=QF30 Korvel\nserialNumber=QF30TEST');
    const { verify } = await import('node:crypto');
    const signature = Buffer.from(proofs[`${type}_signature`]!, 'hex');
    const hash = type === 'optiga' ? 'sha256' : null;
    expect(verify(hash, signed, device!.publicKey, signature)).toBe(true);
  },
);

it('the main processor signs with a key that the root knows', () => {
  const certificate = hexToBytes(proofs.mcu_certificates![0]!);
  const key = bytesToHex(certificate)
    .split('03820521')[1]!
    .slice(2, 2 + 2 * 1312);
  const signature = hexToBytes(proofs.mcu_signature!);
  expect(ml_dsa44.verify(signature, signed, hexToBytes(key))).toBe(true);
  // The signature stands at the end, over the second sequence.
  const size = ((certificate[6]! << 8) | certificate[7]!) + 4;
  const body = certificate.slice(4, 4 + size);
  expect(ml_dsa44.verify(certificate.slice(-2420), body, hexToBytes(testRootKeys().mcu))).toBe(
    true,
  );
});
