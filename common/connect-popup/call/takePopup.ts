import type { RootState } from '@velto-common/redux-utils';
import { selectConnectPopupCall } from '../state/selectors';
import { getPopupCallDeferred, isPopupCallPending, queuePopupCall } from './deferreds';
import { waitForState } from './waitForState';

/** One popup after the other: the next begins when the user has left the last one. */
export async function takePopup(
  getState: () => RootState,
  isPossible: (state: RootState) => boolean = () => true,
) {
  const isFree = (state: RootState) => !selectConnectPopupCall(state) && isPossible(state);
  // Nothing may come between this question and the taking.
  while (isPopupCallPending() || !isFree(getState())) {
    await queuePopupCall();
    await waitForState(getState, isFree);
  }
  return getPopupCallDeferred(true);
}
