import { useNavigation } from '@react-navigation/native';
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { selectIsDeviceBackupUnfinished, selectIsDeviceConnected } from '@velto-common/device';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { RootStackRoutes } from '@velto-native/navigation';
import { useEffect } from 'react';
import { selectDeviceKey } from './deviceTroubles';

const selectHasBackupFailed = (state: RootState): boolean =>
  selectIsOnboardingFinished(state) &&
  selectIsDeviceConnected(state) &&
  selectIsDeviceBackupUnfinished(state);

/** Says each time that such a device comes that its wallet must not be used. */
export function useBackupFailedNotice(): void {
  const navigation = useNavigation();
  const hasBackupFailed = useSelector(selectHasBackupFailed);
  const device = useSelector(selectDeviceKey);
  // biome-ignore lint/correctness/useExhaustiveDependencies: said again for each device
  useEffect(() => {
    if (hasBackupFailed) navigation.navigate(RootStackRoutes.BackupFailedModal);
  }, [hasBackupFailed, device, navigation]);
}
