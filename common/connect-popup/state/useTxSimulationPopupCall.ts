import { useSelector } from '@velto-common/redux-utils';
import type { TxSimulationAction } from '@velto-common/tx-simulation';
import { CALL_SOURCE_WALLETCONNECT } from './callSource';
import { selectConnectPopupCall } from './selectors';

type PopupSimulation = {
  action: TxSimulationAction;
  /** The fee that is found here reaches the signature. Others sign what they were sent. */
  isFeeApplied: boolean;
};

/** What the call in the popup wants to have tried out, if anything. */
export function useTxSimulationPopupCall(): PopupSimulation | undefined {
  const call = useSelector(selectConnectPopupCall);
  if (call?.state !== 'tx-simulation' && call?.state !== 'ongoing') return undefined;
  if (!call.simulation) return undefined;
  return {
    action: call.simulation,
    isFeeApplied: call.source?.type === CALL_SOURCE_WALLETCONNECT,
  };
}
