import { StackActions, useNavigation } from '@react-navigation/native';
import { selectDeviceModelWithFlagshipFallback, selectSelectedDevice } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { canDeviceBeSetUp } from '@velto-native/device';
import {
  DeviceOnboardingStackRoutes,
  RootStackRoutes,
  useNavigateHome,
} from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

/**
 * What was answered, installed and proved so far was about another device: this one begins with the first
 * question. One that has a wallet needs no setup.
 */
export function useBeginAnew(): () => void {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const navigateHome = useNavigateHome();
  return useCallback(() => {
    const state = getState();
    const device = selectSelectedDevice(state);
    if (!device || !canDeviceBeSetUp(device)) return navigateHome();
    navigation.dispatch(
      StackActions.replace(RootStackRoutes.DeviceOnboardingStack, {
        screen: DeviceOnboardingStackRoutes.UninitializedDeviceLanding,
        params: { deviceModel: selectDeviceModelWithFlagshipFallback(state) },
      }),
    );
  }, [navigation, getState, navigateHome]);
}
