import { type Alert, useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useNavigationRemoveActionInterceptor } from '@velto-native/navigation';
import { useCallback } from 'react';

type StayOnScreenRequest = {
  onRemoveConfirmed: () => void;
  onStayConfirmed: () => void;
  alertOptions?: Partial<Alert>;
};

const texts = 'transactionManagement.stayOnScreenAlert';

export function useShowStayOnScreenAlert() {
  const { showAlert, hideAlert } = useAlert();
  const showStayOnScreenAlert = useCallback(
    ({ onRemoveConfirmed, onStayConfirmed, alertOptions }: StayOnScreenRequest) =>
      showAlert({
        title: <Translation id={`${texts}.title`} />,
        primaryButtonTitle: <Translation id={`${texts}.removeButton`} />,
        primaryButtonColorProps: { intent: 'warning', priority: 'primary' },
        secondaryButtonTitle: <Translation id={`${texts}.stayButton`} />,
        secondaryButtonColorProps: { intent: 'warning', priority: 'secondary' },
        ...alertOptions,
        onPressPrimaryButton: onRemoveConfirmed,
        onPressSecondaryButton: onStayConfirmed,
      }),
    [showAlert],
  );
  return { showStayOnScreenAlert, hideStayOnScreenAlert: hideAlert };
}

/** Going back asks first; whatever else leaves the screen does so, and takes the question along. */
export function useNavigationRemoveInterceptorAlert({
  shouldPrevent = true,
  ...request
}: StayOnScreenRequest & { shouldPrevent?: boolean }): void {
  const { showStayOnScreenAlert, hideStayOnScreenAlert } = useShowStayOnScreenAlert();
  useNavigationRemoveActionInterceptor({
    isEnabled: shouldPrevent,
    onInterceptedAction: () => showStayOnScreenAlert(request),
    onAllowedAction: () => hideStayOnScreenAlert(),
  });
}
