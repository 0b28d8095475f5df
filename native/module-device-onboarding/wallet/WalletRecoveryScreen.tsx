import { resolveAfter } from '@korvel/utils';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useDispatch } from '@velto-common/redux-utils';
import {
  ContinueOnKorvelScreenContent,
  isCancellation,
  recoverWalletThunk,
  useDeviceStep,
} from '@velto-native/device';
import {
  DeviceOnboardingStackRoutes,
  useInterceptNativeNavigation,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';

/** Longer each time: a device that refuses at once must not keep the phone busy. */
const PAUSES = [1000, 2000, 4000];

export function WalletRecoveryScreen() {
  useInterceptNativeNavigation();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const navigateToInitialScreen = useNavigateToInitialScreen();
  useDeviceStep(async (isWanted) => {
    for (const pause of [...PAUSES, 0]) {
      const response = await dispatch(recoverWalletThunk()).unwrap();
      if (!isWanted()) return;
      if (response.success) {
        const params = { flowType: 'recover' };
        navigation.dispatch(
          StackActions.replace(DeviceOnboardingStackRoutes.WalletCreatedSuccess, params),
        );
        return;
      }
      if (isCancellation(response.error.code)) return navigateToInitialScreen();
      await resolveAfter(pause);
      if (!isWanted()) return;
    }
    navigation.goBack();
  });
  return (
    <DeviceOnboardingScreenWithExitButton isScrollable={false}>
      <ContinueOnKorvelScreenContent />
    </DeviceOnboardingScreenWithExitButton>
  );
}
