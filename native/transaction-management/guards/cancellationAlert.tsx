import { useDispatch } from '@velto-common/redux-utils';
import { cancelSignSendFormTransactionThunk } from '@velto-common/send';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useNavigationRemoveActionInterceptor } from '@velto-native/navigation';
import { useCallback } from 'react';

type ReviewCancellation = { wasReviewCanceled: boolean };

const texts = 'transactionManagement.review.cancelAlert';

/** Asks before a payment is given up that the device shows. */
export function useShowReviewCancellationAlert(): () => Promise<ReviewCancellation> {
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  return useCallback(
    () =>
      new Promise((resolve) => {
        showAlert({
          title: <Translation id={`${texts}.title`} />,
          primaryButtonTitle: <Translation id="generic.buttons.cancel" />,
          primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
          onPressPrimaryButton: () => {
            dispatch(cancelSignSendFormTransactionThunk());
            resolve({ wasReviewCanceled: true });
          },
          secondaryButtonTitle: <Translation id={`${texts}.continueButton`} />,
          secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
          onPressSecondaryButton: () => resolve({ wasReviewCanceled: false }),
        });
      }),
    [dispatch, showAlert],
  );
}

type InterceptorOptions = { isEnabled?: boolean; onReviewCanceled: () => void };

/** Going back from a review asks first. */
export function useTransactionReviewBackInterceptor({
  isEnabled = true,
  onReviewCanceled,
}: InterceptorOptions): void {
  const showReviewCancellationAlert = useShowReviewCancellationAlert();
  useNavigationRemoveActionInterceptor({
    isEnabled,
    onInterceptedAction: async () => {
      const { wasReviewCanceled } = await showReviewCancellationAlert();
      if (wasReviewCanceled) onReviewCanceled();
    },
  });
}

export const useOutputsReviewBackInterceptor = (onReviewCanceled: () => void): void =>
  useTransactionReviewBackInterceptor({ onReviewCanceled });
