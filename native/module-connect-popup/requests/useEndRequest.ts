import {
  connectPopupActions,
  isDeviceReconnectError,
  selectConnectPopupCall,
} from '@velto-common/connect-popup';
import { useDispatch, useSelector } from '@velto-common/redux-utils';

const REFUSAL = { code: 'Method_Cancel', message: '' };

/** The ways out of the popup. */
export function useEndRequest() {
  const dispatch = useDispatch();
  const call = useSelector(selectConnectPopupCall);
  // A caller whose device may come back has no answer yet.
  const isAnswered = call?.state === 'error' && !isDeviceReconnectError(call.error.code);
  const refuse = () => void dispatch(connectPopupActions.rejectPermissions(REFUSAL));
  const leave = () => void dispatch(connectPopupActions.clearCall());
  return {
    approve: () => void dispatch(connectPopupActions.approvePermissions()),
    refuse,
    /** Refuses what is still open. */
    close: isAnswered ? leave : refuse,
    /** Begins the same call anew, with the device that is chosen now. */
    tryAgain: () => void dispatch(connectPopupActions.switchDevice()),
  };
}
