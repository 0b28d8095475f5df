// What the app makes of a failed firmware check, by the error that the device library gives.
import {
  FIRMWARE,
  type FirmwareAuthenticityChecks,
  type FirmwareHashError,
  type FirmwareRevisionError,
} from '@korvel/connect';
import { isDeviceKnown } from '@velto-common/device';
import type { KorvelDevice } from '@velto-common/wallet-types';

export type FirmwareCheckErrorScenario = {
  /** Only a "hardModal" counts against the device. */
  type: 'hardModal' | 'softWarning' | 'skipped';
  shouldReport: boolean;
  shouldNotify: boolean;
  /** What proves nothing is forgotten when the app ends, and asked for again. */
  isConclusive: boolean;
};

const proven: FirmwareCheckErrorScenario = {
  type: 'hardModal',
  shouldReport: true,
  shouldNotify: false,
  isConclusive: true,
};
const unproven: FirmwareCheckErrorScenario = { ...proven, isConclusive: false };
const skipped: FirmwareCheckErrorScenario = {
  type: 'skipped',
  shouldReport: false,
  shouldNotify: false,
  isConclusive: false,
};

export const revisionCheckErrorScenarios: Record<
  FirmwareRevisionError,
  FirmwareCheckErrorScenario
> = {
  'revision-mismatch': proven,
  'firmware-version-unknown': proven,
  'bootloader-hash-mismatch': proven,
  'cannot-perform-check-offline': { ...skipped, type: 'softWarning' },
  'other-error': { ...skipped, shouldReport: true, shouldNotify: true },
};

export const hashCheckErrorScenarios: Record<FirmwareHashError, FirmwareCheckErrorScenario> = {
  'hash-mismatch': proven,
  'takes-too-long': unproven,
  'check-skipped': skipped,
  'check-unsupported': skipped,
  'unknown-release': { ...skipped, isConclusive: true },
  'other-error': unproven,
};

export const getIsHardRevisionCheckError = (error: FirmwareRevisionError | null): boolean =>
  error !== null && revisionCheckErrorScenarios[error].type === 'hardModal';
export const getIsHardHashCheckError = (error: FirmwareHashError | null): boolean =>
  error !== null && hashCheckErrorScenarios[error].type === 'hardModal';
export const getIsSkippedRevisionCheckError = (error: FirmwareRevisionError): boolean =>
  revisionCheckErrorScenarios[error].type === 'skipped';
export const getIsSkippedHashCheckError = (error: FirmwareHashError): boolean =>
  hashCheckErrorScenarios[error].type === 'skipped';
export const getIsRevisionCheckErrorWithNotification = (error: FirmwareRevisionError): boolean =>
  revisionCheckErrorScenarios[error].shouldNotify;
export const getIsRetriableRevisionCheckError = (error: FirmwareRevisionError | null): boolean =>
  (FIRMWARE.REVISION_CHECK_RETRIABLE_ERRORS as readonly unknown[]).includes(error);

type CheckErrors = {
  revisionCheckError: FirmwareRevisionError | null;
  hashCheckError: FirmwareHashError | null;
};

const errorOf = <E>(result?: { success: true } | { success: false; error: E } | null): E | null =>
  result?.success === false ? result.error : null;

export function getFirmwareAuthenticityCheckErrors(device?: KorvelDevice): CheckErrors {
  // Stored devices of early versions have no checks.
  const checks: Partial<FirmwareAuthenticityChecks> | undefined =
    isDeviceKnown(device) && device?.type === 'acquired' ? device.authenticityChecks : undefined;
  return {
    revisionCheckError: errorOf(checks?.firmwareRevision),
    hashCheckError: errorOf(checks?.firmwareHash),
  };
}

/** What of the results may be stored. */
export function filterInconclusiveAuthenticityChecks<
  Checks extends Partial<FirmwareAuthenticityChecks>,
>(checks: Checks): Checks {
  const { firmwareRevision: revision, firmwareHash: hash } = checks;
  const filtered = { ...checks };
  if (revision?.success === false && !revisionCheckErrorScenarios[revision.error].isConclusive)
    filtered.firmwareRevision = null;
  if (hash?.success === false && !hashCheckErrorScenarios[hash.error].isConclusive)
    filtered.firmwareHash = null;
  return filtered;
}
