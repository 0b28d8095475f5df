import { KorvelConnect, UI_RESPONSE } from '@korvel/connect';
import { selectKhpConfirmationRequestId } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

/** A device that comes back after an installation is paired only when the user agrees: this is the yes. */
export function useAgreeToKhpPairing(): () => void {
  const { getState } = useStore<RootState>();
  return useCallback(() => {
    const requestId = selectKhpConfirmationRequestId(getState()) ?? undefined;
    KorvelConnect.uiResponse({ type: UI_RESPONSE.RECEIVE_CONFIRMATION, payload: true, requestId });
  }, [getState]);
}
