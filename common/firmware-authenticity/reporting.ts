import { getDeviceReportData, type SecurityCheckReport } from '@velto-common/device';
import { createThunk, type Services, useServices } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { useEffect, useMemo, useRef } from 'react';
import {
  getFirmwareAuthenticityCheckErrors,
  hashCheckErrorScenarios,
  revisionCheckErrorScenarios,
} from './scenarios';

const injectReportSecurityCheck = ({ reportSecurityCheck }: Services) => ({ reportSecurityCheck });

export const reportSecurityCheckThunk = createThunk(
  '@common/firmware-authenticity/reportSecurityCheckThunk',
  (report: SecurityCheckReport, { extra }) => {
    injectReportSecurityCheck(extra.services).reportSecurityCheck(report);
  },
);

export const useCommonData = (device?: KorvelDevice) =>
  useMemo(() => getDeviceReportData(device), [device]);

function getFailedChecks(device?: KorvelDevice) {
  const { revisionCheckError, hashCheckError } = getFirmwareAuthenticityCheckErrors(device);
  const revision = revisionCheckError && {
    checkType: 'Firmware revision',
    error: revisionCheckError,
    scenario: revisionCheckErrorScenarios[revisionCheckError],
  };
  const hash = hashCheckError && {
    checkType: 'Firmware hash',
    error: hashCheckError,
    scenario: hashCheckErrorScenarios[hashCheckError],
  };
  return [revision, hash].filter((failed) => failed !== null);
}

/** Reports what speaks against the device's firmware, once for each device and error. */
export function useReportDeviceCompromised({ device }: { device?: KorvelDevice }): void {
  const { reportSecurityCheck } = useServices(injectReportSecurityCheck);
  const contextData = useCommonData(device);
  const reported = useRef(new Set<string>());
  useEffect(() => {
    const payload = device?.type === 'acquired' ? device.authenticityChecks : undefined;
    for (const { checkType, error, scenario } of getFailedChecks(device)) {
      const key = [device?.id ?? device?.path, checkType, error].join();
      if (!scenario.shouldReport || reported.current.has(key)) continue;
      reported.current.add(key);
      const level = scenario.type === 'hardModal' ? 'error' : 'warning';
      reportSecurityCheck({ level, checkType, contextData, payload });
    }
  }, [device, contextData, reportSecurityCheck]);
}
