import { X509Certificate } from 'node:crypto';
import { Assert } from '@korvel/schema-utils';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { createState, proveAuthenticity, testRootKeys } from '@velto-simulators/device';
import { describe, expect, it } from 'vitest';
import { parseCertificate } from './certificate';
import {
  DeviceAuthenticityConfig,
  deviceAuthenticityBlacklistConfig,
  getDeviceAuthenticityConfig,
  type ProofType,
} from './config';
import {
  type AuthenticityProof,
  findSubjectContentByOid,
  getRandomChallenge,
  prepareDeviceAuthenticityData,
  verifyAuthenticityProof,
} from './proof';
import { validateSerialNumbers } from './results';

const root = testRootKeys();
const state = createState({ model: 'QF30', serialNumber: 'QF30TEST' });
const challenge = getRandomChallenge();
const proofs = proveAuthenticity(state, challenge) as Record<string, string[] & string>;

const proofOf = (proofType: ProofType): AuthenticityProof => ({
  proofType,
  certificates: proofs[`${proofType}_certificates`] as string[],
  signature: proofs[`${proofType}_signature`] as string,
  signedData: prepareDeviceAuthenticityData(challenge),
  deviceModel: 'QF30',
  allowDebugKeys: true,
  config: getDeviceAuthenticityConfig(),
  blacklistConfig: deviceAuthenticityBlacklistConfig,
});

type Change = (proof: AuthenticityProof) => Partial<AuthenticityProof>;

const flipLastByte = (hex: string) =>
  hex.slice(0, -2) + (Number.parseInt(hex.slice(-2), 16) ^ 1).toString(16).padStart(2, '0');

/** The root issues the authority's certificate anew, with other bytes in one place. */
const reissueAuthority =
  (from: string, to: string): Change =>
  ({ certificates: [device = '', authority = ''] }) => {
    expect(authority.split(from)).toHaveLength(2);
    const changed = hexToBytes(authority.replace(from, to));
    const { raw } = parseCertificate(changed).tbsCertificate.asn1;
    const signature = ed25519.sign(raw, sha256(utf8ToBytes('Korvel test key root')));
    changed.set(signature, changed.length - signature.length);
    return { certificates: [device, bytesToHex(changed)] };
  };
const text = (value: string) => bytesToHex(utf8ToBytes(value));
const keyOf = (certificate = '') =>
  bytesToHex(
    parseCertificate(hexToBytes(certificate)).tbsCertificate.subjectPublicKeyInfo.bits.bytes,
  );

describe('a proof', () => {
  it.each(['optiga', 'tropic', 'mcu'] as const)(
    'by the %s chip of a genuine device holds',
    async (type) => {
      expect(await verifyAuthenticityProof(proofOf(type))).toEqual({
        valid: true,
        rootPubKey: root[type],
        serialNumber: text('QF30TEST'),
        ...(type !== 'mcu' && { caPubKey: keyOf(proofs[`${type}_certificates`]?.[1]) }),
      });
    },
  );

  const details = (errorDetails: string) => ({ error: 'INVALID_DEVICE_CERTIFICATE', errorDetails });
  const noDetails = { error: 'INVALID_DEVICE_CERTIFICATE' };
  const isUnknown = { error: 'ROOT_PUBKEY_NOT_FOUND', caPubKey: expect.any(String) };
  const knownKeys = { caPubKey: expect.any(String), rootPubKey: expect.any(String) };

  it.each<[string, ProofType, Change, object]>([
    [
      'over another challenge',
      'optiga',
      () => ({ signedData: prepareDeviceAuthenticityData(new Uint8Array(32)) }),
      { error: 'INVALID_DEVICE_SIGNATURE', ...knownKeys },
    ],
    [
      'for another purpose',
      'mcu',
      () => ({ signedData: prepareDeviceAuthenticityData([challenge], 'Other:') }),
      { error: 'INVALID_DEVICE_SIGNATURE', rootPubKey: root.mcu },
    ],
    [
      'with one byte of the signature changed',
      'tropic',
      ({ signature }) => ({ signature: flipLastByte(signature) }),
      { error: 'INVALID_DEVICE_SIGNATURE', ...knownKeys },
    ],
    [
      'with one byte of the device certificate changed',
      'tropic',
      ({ certificates: [device = '', ca = ''] }) => ({ certificates: [flipLastByte(device), ca] }),
      { ...noDetails, ...knownKeys },
    ],
    [
      'with one byte of the authority’s certificate changed',
      'tropic',
      ({ certificates: [device = '', ca = ''] }) => ({ certificates: [device, flipLastByte(ca)] }),
      isUnknown,
    ],
    [
      'with a certificate that is cut off',
      'optiga',
      ({ certificates: [device = '', ca = ''] }) => ({ certificates: [device, ca.slice(0, -2)] }),
      details('DER: cut off'),
    ],
    [
      'with something after a certificate',
      'optiga',
      ({ certificates: [device = '', ca = ''] }) => ({ certificates: [device, `${ca}0500`] }),
      details('DER: more than a certificate'),
    ],
    [
      'of another model',
      'optiga',
      () => ({ deviceModel: 'QE30' }),
      { error: 'INVALID_DEVICE_MODEL', ...knownKeys },
    ],
    [
      'of a model without chips',
      'optiga',
      () => ({ deviceModel: 'QB20', certificates: ['junk'] }),
      { error: 'INVALID_DEVICE_MODEL' },
    ],
    ['whose root is for tests alone', 'optiga', () => ({ allowDebugKeys: false }), isUnknown],
    [
      'whose root is for tests alone',
      'mcu',
      () => ({ allowDebugKeys: false }),
      { error: 'ROOT_PUBKEY_NOT_FOUND' },
    ],
    [
      'by an authority that is blacklisted',
      'optiga',
      ({ certificates }) => ({
        blacklistConfig: { version: 2, blacklistedCaPubKeys: [keyOf(certificates[1])] },
      }),
      { error: 'CA_PUBKEY_BLACKLISTED', ...knownKeys },
    ],
    [
      'by an authority that is not valid yet',
      'tropic',
      reissueAuthority(text('240101'), text('490101')),
      details(`CA validity from ${Date.UTC(2049, 0)} can't be in the future!`),
    ],
    [
      'by an authority that may sign no certificates',
      'tropic',
      reissueAuthority('03020204', '03020202'),
      details('CA keyCertSign not set'),
    ],
    [
      'by a device in the place of an authority',
      'tropic',
      reissueAuthority('0101ff020100', '010100020100'),
      details('CA basicConstraints.cA not set'),
    ],
    [
      'by an authority that may have others below it',
      'tropic',
      reissueAuthority('0101ff020100', '0101ff050100'),
      details('CA basicConstraints.pathLenConstraint not set'),
    ],
    [
      'by an authority with limits that nobody knows',
      'tropic',
      reissueAuthority('0603551d0f', '0603551d0e'),
      details('Unknown critical extension 2.5.29.14 in CA certificate'),
    ],
    [
      'by an authority that says nothing of its rights',
      'optiga',
      ({ certificates: [device = ''] }) => ({ certificates: [device, device] }),
      details('CA missing extensions keyUsage: false, basicConstraints: false'),
    ],
    [
      'by two kinds of keys',
      'optiga',
      ({ certificates: [device = ''] }) => ({
        certificates: [device, proofOf('tropic').certificates[1] as string],
      }),
      details('Mismatched signature algorithms in device and CA certificates'),
    ],
    [
      'by a key of another kind',
      'optiga',
      () => ({ certificates: proofOf('tropic').certificates }),
      noDetails,
    ],
    [
      'without certificates',
      'optiga',
      () => ({ certificates: [] }),
      { error: 'RESPONSE_MALFORMED' },
    ],
    [
      'without an authority',
      'optiga',
      ({ certificates: [device = ''] }) => ({ certificates: [device] }),
      { error: 'RESPONSE_MALFORMED' },
    ],
    [
      'with an authority too many',
      'mcu',
      ({ certificates: [device = ''] }) => ({ certificates: [device, device] }),
      { error: 'RESPONSE_MALFORMED' },
    ],
  ])('%s (%s) does not', async (_, type, change, expected) => {
    const proof = proofOf(type);
    const result = await verifyAuthenticityProof({ ...proof, ...change(proof) });
    expect(result).toEqual({ valid: false, ...expected });
  });

  it('names the first of the roots that hold, and minds none that cannot be read', async () => {
    const proof = proofOf('optiga');
    const QF30 = { rootPubKeysOptiga: ['04junk', `04${'11'.repeat(64)}`, root.optiga] };
    const result = await verifyAuthenticityProof({
      ...proof,
      config: { ...proof.config, QF30 },
    });
    expect(result).toMatchObject({ valid: true, rootPubKey: root.optiga });
  });
});

it('reads certificates as others do', () => {
  for (const hex of [...proofOf('optiga').certificates, ...proofOf('tropic').certificates]) {
    const { tbsCertificate } = parseCertificate(hexToBytes(hex));
    const judge = new X509Certificate(hexToBytes(hex));
    expect(tbsCertificate.validity.from).toEqual(new Date(judge.validFrom));
    const name = findSubjectContentByOid({ tbsCertificate } as never, '2.5.4.3');
    expect(judge.subject).toContain(`CN=${Buffer.from(name ?? []).toString()}`);
    const { extensions } = tbsCertificate;
    expect(extensions.some((extension) => 'cA' in extension && extension.cA)).toBe(judge.ca);
  }
});

describe('the chips of one device', () => {
  const valid = (serialNumber?: string) => ({ valid: true, serialNumber });
  const broken = { valid: false, error: 'INVALID_DEVICE_SIGNATURE' } as const;
  const mismatch = { valid: false, error: 'SERIAL_NUMBER_MISMATCH' };

  it.each([
    ['one', valid('01'), null, null, true],
    ['three of one device', valid('01'), valid('01'), valid('01'), true],
    ['one that failed already', valid('01'), null, broken, true],
    ['one without a number', valid('01'), valid(), null, false],
    ['one of another device', valid('01'), null, valid('02'), false],
  ])('are judged together: %s', (_, optigaResult, tropicResult, mcuResult, isLeft) => {
    const results = { optigaResult, tropicResult, mcuResult };
    const judged = validateSerialNumbers(results);
    if (isLeft) return expect(judged).toBe(results);
    for (const [name, result] of Object.entries(results))
      expect(judged[name as keyof typeof results]).toEqual(result && { ...result, ...mismatch });
  });
});

describe('root keys', () => {
  it('are those that the build was given, with the ones for tests beside them', () => {
    const config = getDeviceAuthenticityConfig('{"QE30":{"rootPubKeysOptiga":["04aa"]}}');
    expect(config.QE30).toEqual({
      rootPubKeysOptiga: ['04aa'],
      debug: { rootPubKeysOptiga: [root.optiga] },
    });
    expect(config.QF30.debug).toEqual({
      rootPubKeysOptiga: [root.optiga],
      rootPubKeysTropic: [root.tropic],
      rootPubKeysMLDSA: [root.mcu],
    });
  });

  it('are refused in another form, or for models without chips', () => {
    expect(() => getDeviceAuthenticityConfig('{"QE30":{"rootPubKeysOptiga":"04aa"}}')).toThrow();
    const config = { ...getDeviceAuthenticityConfig(), QA10: { rootPubKeysOptiga: [] } };
    expect(() => Assert(DeviceAuthenticityConfig, config)).toThrow();
  });
});
