import { checkDeviceAuthenticityThunk } from '@velto-common/firmware-authenticity';
import { useDispatch, useServices } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { FeatureFlag, isProduction, useFeatureFlag } from '@velto-native/config';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { Translation } from '@velto-native/intl';
import { useCallback } from 'react';

const CANCELLATIONS = ['Failure_ActionCancelled', 'Failure_PinCancelled', 'Method_Cancel'];

type Handlers = {
  handleSuccess: () => void;
  handleFailure: () => void;
  /** There is no verdict. Without it the user is told, and offered another try. */
  handleInterruption?: () => void;
};

export function useDeviceAuthenticityCheck() {
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  const { analytics } = useServices(injectNativeAnalytics);
  // Anybody can make a device with the debug keys: whatever is stored, they count for developers alone.
  const allowDebugKeys = useFeatureFlag(FeatureFlag.IsDebugKeysAllowed) && !isProduction();

  const checkDeviceAuthenticity = useCallback(
    async (handlers: Handlers): Promise<void> => {
      const report = (result: 'successful' | 'compromised' | 'cancelled' | 'failed') =>
        analytics.report({
          type: events.deviceSettingsAuthenticityCheckEvent.name,
          payload: { result },
        });
      const access = await requestPrioritizedDeviceAccess(() =>
        dispatch(
          checkDeviceAuthenticityThunk({
            allowDebugKeys,
            skipSuccessToast: true,
          }),
        ),
      );
      const outcome = access.success ? access.payload : undefined;
      if (outcome && checkDeviceAuthenticityThunk.fulfilled.match(outcome)) {
        report('successful');
        handlers.handleSuccess();
        return;
      }
      if (outcome?.payload) {
        const hasProvedNothing = 'error' in outcome.payload;
        report(hasProvedNothing ? 'failed' : 'compromised');
        handlers.handleFailure();
        return;
      }
      // There is no verdict: the device may well be genuine.
      const interruption =
        outcome && 'interruption' in outcome.meta ? outcome.meta.interruption : undefined;
      report(interruption && CANCELLATIONS.includes(interruption) ? 'cancelled' : 'failed');
      if (handlers.handleInterruption) return handlers.handleInterruption();
      showAlert({
        title: <Translation id="moduleDevice.alerts.authenticityCheck.title" />,
        description: <Translation id="moduleDevice.alerts.authenticityCheck.description" />,
        pictogramVariant: 'warning',
        primaryButtonTitle: <Translation id="generic.buttons.tryAgain" />,
        onPressPrimaryButton: () => checkDeviceAuthenticity(handlers),
        secondaryButtonTitle: <Translation id="generic.buttons.close" />,
        testID: '@device/alert/authenticity-check-interrupted',
      });
    },
    [dispatch, showAlert, analytics, allowDebugKeys],
  );
  return { checkDeviceAuthenticity };
}
