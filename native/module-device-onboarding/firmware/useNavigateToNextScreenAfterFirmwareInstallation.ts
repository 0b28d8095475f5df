import type { DeviceModelInternal } from '@korvel/device-models';
import { StackActions, useNavigation } from '@react-navigation/native';
import { selectIsDeviceAuthenticityCheckEnabled } from '@velto-common/app-settings';
import {
  type KhpPairingStep,
  selectDeviceModel,
  selectDeviceUnavailableCapabilities,
  selectKhpStep,
} from '@velto-common/device';
import { SUPPORTS_DEVICE_AUTHENTICITY_CHECK } from '@velto-common/firmware-authenticity';
import type { RootState } from '@velto-common/redux-utils';
import { DeviceOnboardingStackRoutes as Routes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

type Facts = {
  khpStep: KhpPairingStep | null;
  hasTutorial: boolean;
  deviceModel?: DeviceModelInternal | null;
  isCheckEnabled: boolean;
};

export function getNextStep({ khpStep, hasTutorial, deviceModel, isCheckEnabled }: Facts): Routes {
  if (khpStep === 'BeforeConnectionInfo') return Routes.KhpPairingInfo;
  if (!hasTutorial) return Routes.CreateOrRecoverCrossroads;
  const isCheckSupported = !deviceModel || SUPPORTS_DEVICE_AUTHENTICITY_CHECK[deviceModel];
  return isCheckSupported && isCheckEnabled ? Routes.DeviceAuthenticity : Routes.DeviceTutorial;
}

/** On from a device whose firmware is as it should be; nothing leads back to that step. */
export function useNavigateToNextScreenAfterFirmwareInstallation() {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const navigateToNextScreenAfterFirmwareInstallation = useCallback(() => {
    const state = getState();
    const next = getNextStep({
      khpStep: selectKhpStep(state),
      hasTutorial: !selectDeviceUnavailableCapabilities(state)?.tutorial,
      deviceModel: selectDeviceModel(state),
      isCheckEnabled: selectIsDeviceAuthenticityCheckEnabled(state),
    });
    navigation.dispatch(StackActions.replace(next));
  }, [navigation, getState]);
  return { navigateToNextScreenAfterFirmwareInstallation };
}
