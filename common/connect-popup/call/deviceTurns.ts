import type { AppDispatch, Services } from '@velto-common/redux-utils';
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
