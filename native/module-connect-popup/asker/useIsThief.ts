import type { ConnectPopupCallSource } from '@velto-common/connect-popup';
import { useDappScan } from '@velto-common/tx-simulation';

/** Whether the site that asks is known for theft. Apps have no address that anybody could know. */
export function useIsThief(source: ConnectPopupCallSource | undefined): boolean {
  const { origin = '' } = source ?? {};
  const { data } = useDappScan(/^https?:/.test(origin) ? origin : '');
  return data?.isMalicious === true;
}
