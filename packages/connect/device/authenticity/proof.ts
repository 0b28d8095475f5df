// Whether a device is a genuine one of its model: a chip in it signs what it has never seen before, with
// a key that leads back to the maker.
import {
  bytesToHex,
  bytesToUtf8,
  concatBytes,
  getChunkSize,
  hexToBytes,
  utf8ToBytes,
} from '@korvel/utils';
import { randomBytes } from '@noble/hashes/utils.js';
import { nestError } from '../../errors';
import { type AuthenticityCertificate, parseCertificate } from './certificate';
import {
  type DeviceAuthenticityBlacklistConfig,
  type DeviceAuthenticityConfig,
  getCaPubKeyBlacklist,
  getRootPubKeys,
  type ProofType,
} from './config';
import { getVerifyFn } from './signatures';

export const EXPECTED_ALGORITHM_NAME_PER_PROOF_TYPE: Record<ProofType, string> = {
  optiga: 'P-256',
  tropic: 'Ed25519',
  mcu: 'MLDSA44',
};

export type AuthenticityProof = {
  proofType: ProofType;
  /** DER in hex, the device's own first. */
  certificates: string[];
  signature: string;
  signedData: Uint8Array;
  deviceModel: string;
  allowDebugKeys?: boolean;
  config: DeviceAuthenticityConfig;
  blacklistConfig: DeviceAuthenticityBlacklistConfig;
};

export type AuthenticityProofError =
  | 'ROOT_PUBKEY_NOT_FOUND'
  | 'CA_PUBKEY_BLACKLISTED'
  | 'INVALID_DEVICE_MODEL'
  | 'INVALID_DEVICE_CERTIFICATE'
  | 'INVALID_DEVICE_SIGNATURE'
  | 'RESPONSE_MALFORMED'
  | 'SERIAL_NUMBER_MISMATCH';

export type AuthenticityProofResult = {
  valid: boolean;
  error?: AuthenticityProofError;
  errorDetails?: string;
  caPubKey?: string;
  rootPubKey?: string;
  serialNumber?: string;
};

const COMMON_NAME = '2.5.4.3';
const SERIAL_NUMBER = '2.5.4.5';

export const getRandomChallenge = (): Uint8Array => randomBytes(32);

/** Each part behind its length, so that none can pass for another. */
export function prepareDeviceAuthenticityData(
  payload: Uint8Array | readonly Uint8Array[],
  prefix = 'AuthenticateDevice:',
): Uint8Array {
  const parts = payload instanceof Uint8Array ? [payload] : payload;
  const all = [utf8ToBytes(prefix), ...parts];
  return concatBytes(...all.flatMap((part) => [getChunkSize(part.length), part]));
}

export const findSubjectContentByOid = (
  { tbsCertificate }: AuthenticityCertificate,
  oid: string,
): Uint8Array | null =>
  tbsCertificate.subject.find(({ algorithmOid }) => algorithmOid === oid)?.parameters.asn1
    .contents ?? null;

const getPublicKey = ({ tbsCertificate }: AuthenticityCertificate) =>
  tbsCertificate.subjectPublicKeyInfo.bits.bytes;

const isSignedBy = (certificate: AuthenticityCertificate, publicKey: Uint8Array) =>
  getVerifyFn(certificate.signatureAlgorithm.algorithmName)(
    publicKey,
    certificate.tbsCertificate.asn1.raw,
    certificate.signatureValue.bits.bytes,
  );

/** The first of the keys that signed the certificate. A key that cannot be read signed nothing. */
export async function matchRootPubKeyToCertificate(
  certificate: AuthenticityCertificate,
  rootPubKeys: readonly string[],
): Promise<string | undefined> {
  const matches = await Promise.all(
    rootPubKeys.map(async (key) => {
      try {
        return await isSignedBy(certificate, hexToBytes(key));
      } catch {
        return false;
      }
    }),
  );
  return rootPubKeys[matches.indexOf(true)];
}

/** Throws unless the certificate may issue others, with so many authorities between. */
export function validateCaCertExtensions(
  { tbsCertificate }: AuthenticityCertificate,
  pathLength: number,
): void {
  const has = { keyUsage: false, basicConstraints: false };
  for (const extension of tbsCertificate.extensions) {
    if ('keyCertSign' in extension) {
      has.keyUsage = true;
      if (extension.keyCertSign !== '1') throw new Error('CA keyCertSign not set');
    } else if ('cA' in extension) {
      has.basicConstraints = true;
      if (!extension.cA) throw new Error('CA basicConstraints.cA not set');
      if (extension.pathLenConstraint === undefined)
        throw new Error('CA basicConstraints.pathLenConstraint not set');
      if (extension.pathLenConstraint < pathLength)
        throw new Error('Issuer was not permitted to issue certificate');
    } else if (extension.critical) {
      throw new Error(`Unknown critical extension ${extension.key} in CA certificate`);
    }
  }
  if (!has.keyUsage || !has.basicConstraints)
    throw new Error(
      `CA missing extensions keyUsage: ${has.keyUsage}, basicConstraints: ${has.basicConstraints}`,
    );
}

type Check = Pick<AuthenticityProof, 'signature' | 'signedData' | 'deviceModel'> & {
  rootPubKeys: string[];
  caPubKeyBlacklist: string[];
};

const isOfModel = (certificate: AuthenticityCertificate, model: string): boolean => {
  const name = findSubjectContentByOid(certificate, COMMON_NAME);
  return name !== null && bytesToUtf8(name.subarray(0, 4)) === model;
};

/** The last step of both checks: whether the device has the key that its certificate names. */
async function verifyDeviceSignature(
  certificate: AuthenticityCertificate,
  { signature, signedData }: Check,
  known: Pick<AuthenticityProofResult, 'caPubKey' | 'rootPubKey'>,
): Promise<AuthenticityProofResult> {
  const verify = getVerifyFn(certificate.signatureAlgorithm.algorithmName);
  if (!(await verify(getPublicKey(certificate), signedData, hexToBytes(signature))))
    return { valid: false, ...known, error: 'INVALID_DEVICE_SIGNATURE' };
  const serialNumber = findSubjectContentByOid(certificate, SERIAL_NUMBER);
  return {
    valid: true,
    ...known,
    ...(serialNumber && { serialNumber: bytesToHex(serialNumber) }),
  };
}

async function verifyOnlyDeviceCertificate(
  device: AuthenticityCertificate,
  check: Check,
): Promise<AuthenticityProofResult> {
  const rootPubKey = await matchRootPubKeyToCertificate(device, check.rootPubKeys);
  if (!rootPubKey) return { valid: false, error: 'ROOT_PUBKEY_NOT_FOUND' };
  if (!isOfModel(device, check.deviceModel))
    return { valid: false, rootPubKey, error: 'INVALID_DEVICE_MODEL' };
  return verifyDeviceSignature(device, check, { rootPubKey });
}

async function verifyDeviceAndCACertificates(
  device: AuthenticityCertificate,
  ca: AuthenticityCertificate,
  check: Check,
): Promise<AuthenticityProofResult> {
  validateCaCertExtensions(ca, 0);
  if (device.signatureAlgorithm.algorithmName !== ca.signatureAlgorithm.algorithmName)
    throw new Error('Mismatched signature algorithms in device and CA certificates');
  const caPubKey = bytesToHex(getPublicKey(ca));
  const rootPubKey = await matchRootPubKeyToCertificate(ca, check.rootPubKeys);
  if (!rootPubKey) return { valid: false, caPubKey, error: 'ROOT_PUBKEY_NOT_FOUND' };

  const known = { caPubKey, rootPubKey };
  const refuse = (error: AuthenticityProofError) => ({ valid: false, ...known, error });
  if (check.caPubKeyBlacklist.includes(caPubKey)) return refuse('CA_PUBKEY_BLACKLISTED');
  const validFrom = ca.tbsCertificate.validity.from.getTime();
  if (validFrom > Date.now())
    throw new Error(`CA validity from ${validFrom} can't be in the future!`);
  if (!isOfModel(device, check.deviceModel)) return refuse('INVALID_DEVICE_MODEL');
  if (!(await isSignedBy(device, getPublicKey(ca)))) return refuse('INVALID_DEVICE_CERTIFICATE');
  return verifyDeviceSignature(device, check, known);
}

/** Never throws: whatever is wrong with a proof is its result. */
export async function verifyAuthenticityProof(
  proof: AuthenticityProof,
): Promise<AuthenticityProofResult> {
  let rootPubKeys: string[];
  try {
    rootPubKeys = getRootPubKeys(proof);
  } catch {
    return { valid: false, error: 'INVALID_DEVICE_MODEL' };
  }
  const check = { ...proof, rootPubKeys, caPubKeyBlacklist: getCaPubKeyBlacklist(proof) };
  try {
    const [device, ca, ...more] = proof.certificates.map((hex) =>
      parseCertificate(hexToBytes(hex)),
    );
    if (!device) return { valid: false, error: 'RESPONSE_MALFORMED' };
    const expected = EXPECTED_ALGORITHM_NAME_PER_PROOF_TYPE[proof.proofType];
    if (device.signatureAlgorithm.algorithmName !== expected)
      return { valid: false, error: 'INVALID_DEVICE_CERTIFICATE' };
    const isAlone = proof.proofType === 'mcu';
    if (more.length || isAlone !== !ca) return { valid: false, error: 'RESPONSE_MALFORMED' };
    return ca
      ? await verifyDeviceAndCACertificates(device, ca, check)
      : await verifyOnlyDeviceCertificate(device, check);
  } catch (error) {
    return {
      valid: false,
      error: 'INVALID_DEVICE_CERTIFICATE',
      errorDetails: nestError(error).message,
    };
  }
}
