import { KorvelConnect } from '@korvel/connect';
import { useDispatch } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { nativeFirmwareActions, setWasDeviceOnboardingCancelled } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { useNavigateHome } from '@velto-native/navigation';
import { useCallback } from 'react';

/** The device is left as it is; its setup begins again when the user wants it. */
export function useLeaveOnboarding(): () => void {
  const dispatch = useDispatch();
  const navigateHome = useNavigateHome();
  return useCallback(() => {
    KorvelConnect.cancel();
    dispatch(nativeFirmwareActions.setIsFirmwareInstallationRunning(false));
    dispatch(setWasDeviceOnboardingCancelled(true));
    navigateHome();
  }, [dispatch, navigateHome]);
}

type ExitAlertOptions = { onContinue?: () => void; isWalletBeingMade?: boolean };

export function useExitAlert({ onContinue, isWalletBeingMade = false }: ExitAlertOptions = {}) {
  const { showAlert } = useAlert();
  const leave = useLeaveOnboarding();
  const handleExitButtonPress = useCallback(
    () =>
      showAlert({
        pictogramVariant: 'warning',
        title: <Translation id="moduleDeviceOnboarding.exitAlert.title" />,
        description: (
          <Translation
            id={`moduleDeviceOnboarding.exitAlert.${isWalletBeingMade ? 'walletIsLost' : 'description'}`}
          />
        ),
        primaryButtonTitle: <Translation id="moduleDeviceOnboarding.exitAlert.continueButton" />,
        onPressPrimaryButton: onContinue,
        secondaryButtonTitle: <Translation id="moduleDeviceOnboarding.exitAlert.exitButton" />,
        onPressSecondaryButton: leave,
        testID: '@device-onboarding/exit-alert',
      }),
    [showAlert, leave, onContinue, isWalletBeingMade],
  );
  return { handleExitButtonPress };
}
