import { resolveAfter } from '@korvel/utils';
import { StackActions, useNavigation } from '@react-navigation/native';
import { selectDeviceId, selectIsDeviceInitialized } from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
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
import { useAtomValue } from 'jotai';
import { useStore } from 'react-redux';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import { newWalletDeviceAtom } from './newWalletDevice';

/** Longer each time: a device that refuses at once must not keep the phone busy. */
const PAUSES = [1000, 2000, 4000];

export function WalletRecoveryScreen() {
  useInterceptNativeNavigation();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const navigateToInitialScreen = useNavigateToInitialScreen();
  const newWalletDevice = useAtomValue(newWalletDeviceAtom);
  useDeviceStep(async (isWanted) => {
    const showSuccess = () =>
      navigation.dispatch(
        StackActions.replace(DeviceOnboardingStackRoutes.WalletCreatedSuccess, {
          flowType: 'recover',
        }),
      );
    for (const pause of [...PAUSES, 0]) {
      // Its user may have gone back while the device stored the wallet: it would refuse another one.
      // But one that the device has made itself is not the one that its user wants back.
      const isNewWallet = selectDeviceId(getState()) === newWalletDevice;
      if (selectIsDeviceInitialized(getState()) && !isNewWallet) return showSuccess();
      const response = await dispatch(recoverWalletThunk()).unwrap();
      if (!isWanted()) return;
      if (response.success) return showSuccess();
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
