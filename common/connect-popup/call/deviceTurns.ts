import { TypedError } from '@korvel/connect';
import type { AppDispatch, CommandApi, Services } from '@velto-common/redux-utils';
import { selectConnectPopupCall } from '../state/selectors';
import { connectPopupActions } from '../state/slice';

type Request = Services['requestDeviceAccess'];

/** Turns at the device that the screens know of: until one begins, the device asks about something else. */
export const askInTurn = (dispatch: AppDispatch, { requestDeviceAccess }: Services): Request => {
  const tell = (isWaiting: boolean) => dispatch(connectPopupActions.awaitDevice(isWaiting));
  return async (operation) => {
    tell(true);
    try {
      return await requestDeviceAccess(() => {
        tell(false);
        return operation();
      });
    } finally {
      tell(false);
    }
  };
};

type Store = Pick<CommandApi, 'dispatch' | 'getState' | 'extra'>;

/** The same for what the user has checked in this popup. Closed while the device was busy, it has nothing shown any more. */
export const askWhileOpen = ({ dispatch, getState, extra }: Store, callId: string): Request => {
  const request = askInTurn(dispatch, extra.services);
  return (operation) =>
    request(async () => {
      const call = selectConnectPopupCall(getState());
      if (call?.callId !== callId || call.isLeft) throw TypedError('Method_Cancel');
      return operation();
    });
};
