import { resolveAfter } from '@korvel/utils';
import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';
import { useCallback } from 'react';

/** So that the screen that was left or opened before has come to rest. */
const DELAY_MS = 1000;

export const useIsInAppRatingEnabled = (): boolean =>
  useSelector((state) => selectIsFeatureEnabled(state, Feature.inAppRating, true));

/** Has the phone's store ask for a rating. It may decide not to, and nobody is told. */
export function useInAppRating(): { askForRating: () => Promise<void> } {
  const isEnabled = useIsInAppRatingEnabled();
  const askForRating = useCallback(async () => {
    if (!isEnabled) return;
    try {
      if (!(await isAvailableAsync()) || !(await hasAction())) return;
      await resolveAfter(DELAY_MS);
      await requestReview();
    } catch {
      // A rating is never worth a message.
    }
  }, [isEnabled]);
  return { askForRating };
}
