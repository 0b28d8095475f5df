import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import {
  AuthorizeDeviceStackRoutes,
  RootStackRoutes,
  useLastRouteName,
} from '@velto-native/navigation';
import { useEffect } from 'react';
import { DeviceAuthorizationStep, selectDeviceAuthorizationStep } from './authorizationSlice';

const SCREENS = {
  [DeviceAuthorizationStep.PinRequested]: AuthorizeDeviceStackRoutes.PinMatrix,
  [DeviceAuthorizationStep.PassphraseRequested]: AuthorizeDeviceStackRoutes.PassphraseForm,
  [DeviceAuthorizationStep.ContinueOnKorvelRequested]: AuthorizeDeviceStackRoutes.ContinueOnKorvel,
} as const;

/** They show the PIN screen themselves. */
const DEVICE_STACKS: readonly string[] = [
  RootStackRoutes.DeviceSettingsStack,
  RootStackRoutes.DeviceOnboardingStack,
];

/** Opens the screen for whatever a device asks; once it asks no more, these screens close themselves. */
export function useHandleDeviceAuthorization(): void {
  const navigation = useNavigation();
  const step = useSelector(selectDeviceAuthorizationStep);
  const isInDeviceStack = DEVICE_STACKS.includes(useLastRouteName() ?? '');
  useEffect(() => {
    if (step === DeviceAuthorizationStep.Idle) return;
    if (step === DeviceAuthorizationStep.PinRequested && isInDeviceStack) return;
    navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, { screen: SCREENS[step] });
  }, [step, isInDeviceStack, navigation]);
}
