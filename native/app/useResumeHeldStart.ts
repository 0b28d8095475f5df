import { selectActiveKillswitchMessage } from '@velto-common/message-system';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { selectIsStartHeld } from './appSlice';
import { postOnboardingInitThunk } from './startUp';

/** Without it the app would look alive after a kill switch is lifted, and find no device until restarted. */
export function useResumeHeldStart() {
  const dispatch = useDispatch();
  const isFree = useSelector(
    (state) => selectIsStartHeld(state) && !selectActiveKillswitchMessage(state),
  );
  useEffect(() => {
    if (isFree) dispatch(postOnboardingInitThunk());
  }, [isFree, dispatch]);
}
