import { type Services, useSelector, useServices } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { selectShouldRetryFirmwareRevisionCheckError } from './selectors';

declare module '@velto-common/redux-utils' {
  interface Services {
    /** Has the device library check the firmware again; a device event brings the results. */
    rerunFwAuthenticityChecksCall: () => void;
  }
}

const RETRY_INTERVAL_MS = 5000;

const injectRerun = ({ rerunFwAuthenticityChecksCall }: Services) => ({
  rerunFwAuthenticityChecksCall,
});

/** Asks again for as long as the check could not be made, as when the phone is offline. */
export function useRetryFwAuthenticityChecks(): void {
  const shouldRetry = useSelector(selectShouldRetryFirmwareRevisionCheckError);
  const { rerunFwAuthenticityChecksCall } = useServices(injectRerun);
  useEffect(() => {
    if (!shouldRetry) return;
    const timer = setInterval(rerunFwAuthenticityChecksCall, RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [shouldRetry, rerunFwAuthenticityChecksCall]);
}
