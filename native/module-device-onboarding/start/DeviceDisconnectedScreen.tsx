import {
  type RouteProp,
  StackActions,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import {
  acquireDeviceThunk,
  selectIsDeviceBackupUnfinished,
  selectIsDeviceConnected,
  selectIsDeviceInitialized,
  selectIsDeviceKhpLocked,
  selectIsUnacquiredDevice,
  selectKhpStep,
} from '@velto-common/device';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import {
  ConnectAndUnlockDeviceScreenContent,
  setWasDeviceOnboardingCancelled,
  TurnOnAndUnlockDeviceScreenContent,
  useFlowDevice,
} from '@velto-native/device';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { Translation } from '@velto-native/intl';
import {
  type DeviceOnboardingStackParamList,
  DeviceOnboardingStackRoutes,
  Screen,
  ScreenHeader,
  useInterceptNativeNavigation,
  useNavigateHome,
} from '@velto-native/navigation';
import { useCallback, useEffect, useState } from 'react';
import { useOnWalletRecapFinishedNavigation } from '../finish/finishing';

type Route = RouteProp<
  DeviceOnboardingStackParamList,
  DeviceOnboardingStackRoutes.DeviceDisconnected
>;

const ALERT_TYPE = 'device-onboarding-disconnected';

/**
 * Goes on as soon as the device is back: where the user was, or, when it has got its wallet meanwhile, with
 * what comes after that. One that encrypts has to let this phone in first. Another one is led elsewhere.
 */
function useGoOnWithDevice(): void {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { hideAlert } = useAlert();
  const isConnected = useSelector(selectIsDeviceConnected);
  const hasToBePaired = useSelector(selectIsDeviceKhpLocked) && isConnected;
  const isReadable = !useSelector(selectIsUnacquiredDevice) && !hasToBePaired;
  const hasWallet = useSelector(selectIsDeviceInitialized);
  const hasBackupFailed = useSelector(selectIsDeviceBackupUnfinished);
  const isPairing = useSelector(selectKhpStep) !== null;
  const isReplaced = useFlowDevice().status === 'replaced';
  const { onWalletRecapFinishedNavigation: finish } = useOnWalletRecapFinishedNavigation();
  useEffect(() => {
    if (hasToBePaired) requestPrioritizedDeviceAccess(() => dispatch(acquireDeviceThunk({})));
  }, [hasToBePaired, dispatch]);
  useEffect(() => {
    if (isConnected) hideAlert(ALERT_TYPE);
    return () => hideAlert(ALERT_TYPE);
  }, [isConnected, hideAlert]);
  useFocusEffect(
    useCallback(() => {
      if (!isConnected || isReplaced) return;
      // A wallet without a whole backup has a screen of its own.
      if (hasBackupFailed) return;
      if (hasToBePaired && isPairing)
        navigation.dispatch(StackActions.replace(DeviceOnboardingStackRoutes.KhpConfirmation));
      else if (isReadable && hasWallet) finish();
      else if (isReadable && navigation.canGoBack()) navigation.goBack();
    }, [
      isConnected,
      hasToBePaired,
      isPairing,
      isReadable,
      hasWallet,
      hasBackupFailed,
      finish,
      isReplaced,
      navigation,
    ]),
  );
}

export function DeviceDisconnectedScreen() {
  useInterceptNativeNavigation();
  const { wasDeviceConnectedViaBluetooth } = useRoute<Route>().params;
  const dispatch = useDispatch();
  const navigateHome = useNavigateHome();
  const { showAlert } = useAlert();
  const [isReconnecting, setIsReconnecting] = useState(false);
  useGoOnWithDevice();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    dispatch(setWasDeviceOnboardingCancelled(false));
    showAlert({
      type: ALERT_TYPE,
      title: <Translation id="moduleDeviceOnboarding.deviceDisconnectedAlert.title" />,
      description: <Translation id="moduleDeviceOnboarding.deviceDisconnectedAlert.description" />,
      pictogramVariant: 'critical',
      primaryButtonTitle: (
        <Translation id="moduleDeviceOnboarding.deviceDisconnectedAlert.reconnectButton" />
      ),
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
      onPressPrimaryButton: () => setIsReconnecting(true),
      secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
      secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
      onPressSecondaryButton: () => {
        dispatch(setWasDeviceOnboardingCancelled(true));
        navigateHome();
      },
      testID: '@device-onboarding/disconnected-alert',
    });
  }, []);
  return (
    <Screen
      isScrollable={false}
      header={<ScreenHeader closeActionType="close" closeAction={navigateHome} />}
    >
      {wasDeviceConnectedViaBluetooth ? (
        <TurnOnAndUnlockDeviceScreenContent isStatusVisible={isReconnecting} />
      ) : (
        <ConnectAndUnlockDeviceScreenContent />
      )}
    </Screen>
  );
}
