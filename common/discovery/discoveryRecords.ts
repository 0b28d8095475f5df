// The two commands through which a record changes and goes, so that each end is reported once.
import { ERRORS, PROTO } from '@korvel/connect';
import { accountsDiscoveryResultEvent } from '@velto-common/analytics';
import { type CommandExtra, createThunk } from '@velto-common/redux-utils';
import {
  DISCOVERY_MODULE_PREFIX,
  type Discovery,
  type DiscoveryOutcome,
  type DiscoveryTrigger,
  deleteDiscovery,
  getDiscoveryOutcome,
  hasDiscoveryEnded,
  selectDiscoveryByDevicePath,
  updateDiscovery,
} from './discoverySlice';

export const UNKNOWN_ERROR_CODE = 'Failure_UnknownCode';
const CANCEL_CODES = ['Failure_ActionCancelled', 'Failure_PinCancelled'];

/** All others may hold anything, and are told to nobody. */
const REPORTABLE_ERROR_CODES = new Set([
  ...Object.keys(ERRORS.ERROR_CODES),
  ...Object.keys(PROTO.Enum_FailureType).filter((name) => Number.isNaN(Number(name))),
  'KhpTransportBusy',
  'KhpUnallocatedChannel',
  'KhpDecryptionFailed',
  'KhpDeviceLocked',
  'KhpUnknownError',
]);

export const getReportableErrorCode = (code?: string): string =>
  code !== undefined && REPORTABLE_ERROR_CODES.has(code) ? code : UNKNOWN_ERROR_CODE;

export function getErrorCode(error: unknown): string {
  const code = (error as { code?: unknown } | null | undefined)?.code;
  return typeof code === 'string' ? code : UNKNOWN_ERROR_CODE;
}

type Result = { outcome: DiscoveryOutcome; errorCode?: string };

const report = ({ services }: CommandExtra, trigger: DiscoveryTrigger, result: Result) =>
  services.analytics.report({
    type: accountsDiscoveryResultEvent.name,
    payload: { trigger, ...result },
  });

function toResult(outcome: DiscoveryOutcome, errorCode?: string): Result {
  if (outcome !== 'failed') return { outcome };
  if (errorCode && CANCEL_CODES.includes(errorCode)) return { outcome: 'cancelled' };
  return { outcome, errorCode: getReportableErrorCode(errorCode) };
}

type UpdateArgument = { status: Partial<Discovery>; path: string; isSilent?: boolean };

export const updateDiscoveryThunk = createThunk(
  `${DISCOVERY_MODULE_PREFIX}/updateDiscovery`,
  ({ status, path, isSilent = false }: UpdateArgument, { dispatch, getState, extra }) => {
    const before = selectDiscoveryByDevicePath(getState(), path);
    dispatch(updateDiscovery({ status, path }));
    const outcome = getDiscoveryOutcome(status);
    if (isSilent || !outcome || !before?.trigger || hasDiscoveryEnded(before)) return;
    report(extra, before.trigger, toResult(outcome, status.errorCode));
  },
);

export const deleteDiscoveryThunk = createThunk(
  `${DISCOVERY_MODULE_PREFIX}/deleteDiscovery`,
  (path: string, { dispatch, getState, extra }) => {
    const before = selectDiscoveryByDevicePath(getState(), path);
    dispatch(deleteDiscovery({ path }));
    if (before?.trigger && !hasDiscoveryEnded(before))
      report(extra, before.trigger, { outcome: 'cancelled' });
  },
);
