import { KorvelConnect } from '@korvel/connect';
import { khpActions } from '@velto-common/device';
import type { AppDispatch } from '@velto-common/redux-utils';
import { promptLeft } from './authorizationSlice';

/** Lets devices stop asking, as their user has left. */
export function callOff(dispatch: AppDispatch): void {
  dispatch(promptLeft({}));
  dispatch(khpActions.finishKhpFlow());
  KorvelConnect.cancel();
}
