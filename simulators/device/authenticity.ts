// The maker's proofs are a key in each chip and a chain of certificates up to a root key. The keys here are
// for tests; whoever checks the proofs has to know `testRootKeys`.
import type { MessageRecord } from '@korvel/messages';
import { bytesToHex, concatBytes, getChunkSize, utf8ToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { p256 } from '@noble/curves/nist.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { ml_dsa44 } from '@noble/post-quantum/ml-dsa.js';
import { MODELS } from './models';
import type { DeviceState } from './state';

type Signer = {
  publicKey: Uint8Array;
  sign: (data: Uint8Array) => Uint8Array;
  /** Certificates name the algorithms of the signature and of the key in DER. */
  signatureAlgorithm: Uint8Array;
  keyAlgorithm: Uint8Array;
};

const der = (tag: number, ...contents: Uint8Array[]): Uint8Array => {
  const content = concatBytes(...contents);
  const size = content.length;
  const length =
    size < 0x80 ? [size] : size < 0x100 ? [0x81, size] : [0x82, size >> 8, size & 0xff];
  return concatBytes(Uint8Array.of(tag, ...length), content);
};

const sequence = (...contents: Uint8Array[]) => der(0x30, ...contents);
const bitString = (bytes: Uint8Array) => der(0x03, Uint8Array.of(0), bytes);
const text = (value: string) => der(0x0c, utf8ToBytes(value));
// Certificates write the year with two digits until 2049, and with four from then on.
const time = (value: string) => der(value.length === 13 ? 0x17 : 0x18, utf8ToBytes(value));
const boolean = (value: boolean) => der(0x01, Uint8Array.of(value ? 0xff : 0));
const integer = (value: number) => der(0x02, Uint8Array.of(value));

function oid(name: string): Uint8Array {
  const [first = 0, second = 0, ...rest] = name.split('.').map(Number);
  const bytes = [first * 40 + second, ...rest].flatMap((part) => {
    const groups = [part & 0x7f];
    for (let left = part >>> 7; left > 0; left >>>= 7) groups.unshift((left & 0x7f) | 0x80);
    return groups;
  });
  return der(0x06, Uint8Array.from(bytes));
}

const seedOf = (name: string) => sha256(utf8ToBytes(`Korvel test key ${name}`));

const signers = {
  optiga(name: string): Signer {
    const key = seedOf(name);
    return {
      publicKey: p256.getPublicKey(key, false),
      sign: (data) => p256.sign(data, key, { format: 'der' }),
      signatureAlgorithm: sequence(oid('1.2.840.10045.4.3.2')),
      keyAlgorithm: sequence(oid('1.2.840.10045.2.1'), oid('1.2.840.10045.3.1.7')),
    };
  },
  tropic(name: string): Signer {
    const key = seedOf(name);
    const algorithm = sequence(oid('1.3.101.112'));
    return {
      publicKey: ed25519.getPublicKey(key),
      sign: (data) => ed25519.sign(data, key),
      signatureAlgorithm: algorithm,
      keyAlgorithm: algorithm,
    };
  },
  mcu(name: string): Signer {
    const { publicKey, secretKey } = ml_dsa44.keygen(seedOf(name));
    const algorithm = sequence(oid('2.16.840.1.101.3.4.3.17'));
    return {
      publicKey,
      sign: (data) => ml_dsa44.sign(data, secretKey),
      signatureAlgorithm: algorithm,
      keyAlgorithm: algorithm,
    };
  },
};

export type ProofType = keyof typeof signers;

const name = (attributes: [type: string, value: string][]) =>
  sequence(...attributes.map(([type, value]) => der(0x31, sequence(oid(type), text(value)))));

const COMMON_NAME = '2.5.4.3';
const SERIAL_NUMBER = '2.5.4.5';

const caExtensions = der(
  0xa3,
  sequence(
    // This extension, keyUsage, lets the key sign certificates alone.
    sequence(oid('2.5.29.15'), boolean(true), der(0x04, der(0x03, Uint8Array.of(2, 0x04)))),
    sequence(
      oid('2.5.29.19'),
      boolean(true),
      der(0x04, sequence(boolean(true), integer(0))), // a CA whose certificates issue no others
    ),
  ),
);

type Named = { signer: Signer; name: [type: string, value: string][] };

function certificate(
  issuer: Named,
  subject: Named,
  extensions: Uint8Array = new Uint8Array(),
): Uint8Array {
  const signed = sequence(
    der(0xa0, integer(2)),
    integer(1),
    issuer.signer.signatureAlgorithm,
    name(issuer.name),
    sequence(time('240101000000Z'), time('20540101000000Z')),
    name(subject.name),
    sequence(subject.signer.keyAlgorithm, bitString(subject.signer.publicKey)),
    extensions,
  );
  const { signatureAlgorithm, sign } = issuer.signer;
  return sequence(signed, signatureAlgorithm, bitString(sign(signed)));
}

/** The chains of certificates end at these public keys, in hex. */
export const testRootKeys = (): Record<ProofType, string> => ({
  optiga: bytesToHex(signers.optiga('root').publicKey),
  tropic: bytesToHex(signers.tropic('root').publicKey),
  mcu: bytesToHex(signers.mcu('root').publicKey),
});

/** The key in a chip signs a word on the purpose first, then all parts, each behind its length. */
function signIn(
  type: ProofType,
  { model, serialNumber, isCounterfeit }: DeviceState,
  parts: Uint8Array[],
) {
  const named = (key: string, ...more: Named['name']): Named => ({
    signer: signers[type](key),
    name: more.length ? more : [[COMMON_NAME, `Korvel test ${key}`]],
  });
  const root = named(isCounterfeit ? 'forger' : 'root');
  const device = named(
    serialNumber,
    [COMMON_NAME, `${model} Korvel`],
    [SERIAL_NUMBER, serialNumber],
  );
  const authority = named('authority');
  const certificates =
    type === 'mcu'
      ? [certificate(root, device)]
      : [certificate(authority, device), certificate(root, authority, caExtensions)];
  const signed = concatBytes(
    ...parts.flatMap<Uint8Array>((part) => [getChunkSize(part.length), part]),
  );
  return {
    certificates: certificates.map(bytesToHex),
    signature: bytesToHex(device.signer.sign(signed)),
  };
}

export const signWithDevice = (state: DeviceState, purpose: string, parts: Uint8Array[]) =>
  signIn('optiga', state, [utf8ToBytes(purpose), ...parts]);

export const proveAuthenticity = (state: DeviceState, challenge: Uint8Array): MessageRecord => {
  const parts = [utf8ToBytes('AuthenticateDevice:'), challenge];
  const proofs = MODELS[state.model].proofs.map((type) => {
    const { certificates, signature } = signIn(type, state, parts);
    return { [`${type}_certificates`]: certificates, [`${type}_signature`]: signature };
  });
  return Object.assign({}, ...proofs);
};
