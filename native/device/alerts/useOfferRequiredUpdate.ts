import { useNavigation } from '@react-navigation/native';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  DeviceSettingsStackRoutes,
  RootStackRoutes,
  useLastRouteName,
} from '@velto-native/navigation';
import { useEffect } from 'react';
import { selectIsFirmwareInstallationRunning } from '../nativeFirmwareSlice';
import { selectCanUpdateFirmwareHere } from '../services/selectors';
import { selectCanTellOfDevice, selectDeviceKey, selectIsFirmwareTooOld } from './deviceTroubles';

const selectIsUpdateRequired = (state: RootState): boolean =>
  selectCanTellOfDevice(state) &&
  selectIsFirmwareTooOld(state) &&
  selectCanUpdateFirmwareHere(state) &&
  !selectIsFirmwareInstallationRunning(state);

/** Leads whoever connects a device that is too old for the app to its update. */
export function useOfferRequiredUpdate(): void {
  const navigation = useNavigation();
  const device = useSelector(selectDeviceKey);
  const isBeingSetUp = useLastRouteName() === RootStackRoutes.DeviceOnboardingStack;
  const isDue = useSelector(selectIsUpdateRequired) && !isBeingSetUp;
  // biome-ignore lint/correctness/useExhaustiveDependencies: offered again for each device
  useEffect(() => {
    if (isDue)
      navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
        screen: DeviceSettingsStackRoutes.DeviceFirmware,
        params: { closeActionType: 'close' },
      });
  }, [isDue, device, navigation]);
}
