import { useNavigation } from '@react-navigation/native';
import { selectIsDeviceConnected } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { DeviceConnectionGuardScreen } from '@velto-native/device-authorization';
import type { ReactNode } from 'react';

/** For screens that can do nothing without the device. */
export function EarnDeviceConnectionGuard({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  return useSelector(selectIsDeviceConnected) ? (
    children
  ) : (
    <DeviceConnectionGuardScreen onCancel={navigation.goBack} />
  );
}
