import { selectIsDeviceBackupUnfinished } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { useMakeBackup } from '@velto-native/device';
import { useStore } from 'react-redux';
import { DeviceFlowNavigator, useLeaveFlow, useTellOutcome } from './DeviceFlowNavigator';

/** For a wallet whose words were never shown. */
export function DeviceMakeBackupStackNavigator() {
  const makeBackup = useMakeBackup();
  const leave = useLeaveFlow();
  const tellOutcome = useTellOutcome();
  const { getState } = useStore<RootState>();
  const backUp = async () => {
    const answer = await makeBackup();
    leave();
    // A backup that was cut off has a screen of its own.
    if (!selectIsDeviceBackupUnfinished(getState())) tellOutcome(answer);
  };
  return <DeviceFlowNavigator questionRoute="ContinueOnKorvel" onReady={backUp} />;
}
