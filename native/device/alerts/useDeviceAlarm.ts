import { useNavigation } from '@react-navigation/native';
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { selectIsDeviceConnected, selectSelectedDevice } from '@velto-common/device';
import { selectCompromisedDeviceFailedCheck } from '@velto-common/firmware-authenticity';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { RootStackRoutes } from '@velto-native/navigation';
import { useEffect } from 'react';
import { selectIsFirmwareInstallationRunning } from '../nativeFirmwareSlice';
import { selectDeviceKey } from './deviceTroubles';

/** Of a device that is being updated only the outcome counts. */
const selectAlarm = (state: RootState) =>
  selectIsOnboardingFinished(state) &&
  selectIsDeviceConnected(state) &&
  !selectIsFirmwareInstallationRunning(state)
    ? selectCompromisedDeviceFailedCheck(state, selectSelectedDevice(state))
    : null;

/** Raises the alarm each time that a device comes which has failed a check, and for each further one. */
export function useDeviceAlarm(): void {
  const navigation = useNavigation();
  const failedCheck = useSelector(selectAlarm);
  const device = useSelector(selectDeviceKey);
  // biome-ignore lint/correctness/useExhaustiveDependencies: raised again for each device
  useEffect(() => {
    if (failedCheck) navigation.navigate(RootStackRoutes.DeviceCompromisedModal, { failedCheck });
  }, [failedCheck, device, navigation]);
}
