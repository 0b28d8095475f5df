import { useNavigation } from '@react-navigation/native';
import {
  selectHasDeviceFirmwareInstalled,
  selectIsDeviceInBootloader,
  selectIsDeviceKhpLocked,
  selectSelectedDevice,
} from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { getNeededRelease, selectIsFirmwareUpdateFeatureEnabled } from '@velto-native/firmware';
import { DeviceOnboardingStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useStore } from 'react-redux';
import { useNavigateToNextScreenAfterFirmwareInstallation } from './useNavigateToNextScreenAfterFirmwareInstallation';

/** A device without firmware gets some, an old one is offered newer, and others go straight on. */
export function useNavigateToFirmwareStep(): () => void {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { navigateToNextScreenAfterFirmwareInstallation: goOn } =
    useNavigateToNextScreenAfterFirmwareInstallation();
  return () => {
    const state = getState();
    const open = (
      screen:
        | DeviceOnboardingStackRoutes.FirmwareInfo
        | DeviceOnboardingStackRoutes.ConfirmFirmwareUpdate
        | DeviceOnboardingStackRoutes.KhpPairingInfo,
    ) => navigation.navigate(RootStackRoutes.DeviceOnboardingStack, { screen });
    const isWithout = !selectHasDeviceFirmwareInstalled(state) || selectIsDeviceInBootloader(state);
    const isNewerOffered = getNeededRelease(selectSelectedDevice(state)) !== undefined;
    // A device that was wiped has forgotten this phone, and asks for a code before anything else.
    if (selectIsDeviceKhpLocked(state)) open(DeviceOnboardingStackRoutes.KhpPairingInfo);
    else if (isWithout) open(DeviceOnboardingStackRoutes.FirmwareInfo);
    else if (isNewerOffered && selectIsFirmwareUpdateFeatureEnabled(state))
      open(DeviceOnboardingStackRoutes.ConfirmFirmwareUpdate);
    else goOn();
  };
}
