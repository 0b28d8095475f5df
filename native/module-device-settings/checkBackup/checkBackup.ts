/*
 * Runs the backup check on the device, turns its answer into the next screen, and tells when the
 * check can be offered. The thunk makes a single call; useCheckBackupOnMount puts it in a loop
 * that retries, navigates on a verdict and stops on a cancellation. selectCanCheckBackup and
 * useNavigateToCheckBackup serve the screens that offer the check.
 */
import { getKorvelConnect } from '@korvel/connect';
import { resolveAfter } from '@korvel/utils';
import { useNavigation } from '@react-navigation/native';
import {
  selectDeviceModel,
  selectIsDeviceBackupRequired,
  selectIsDeviceBackupUnfinished,
  selectIsDeviceInitialized,
  selectSelectedDevice,
} from '@velto-common/device';
import { createThunk, type RootState, useDispatch, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useDeviceStep } from '@velto-native/device';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import {
  DeviceCheckBackupStackRoutes,
  DeviceSettingsStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { useState } from 'react';

/** The device asks for the words, and tells only whether they are right. */
export const checkBackupThunk = createThunk(
  'checkBackup/checkDeviceBackup',
  async (_: void, { getState }) => {
    const device = selectSelectedDevice(getState());
    if (!device?.features) throw new Error('Device is not ready for check backup.');
    const access = await requestPrioritizedDeviceAccess(() =>
      getKorvelConnect().recoveryDevice({ type: 'DryRun', device: { path: device.path } }),
    );
    // Two results are nested here. Failed access rejects the thunk, whereas a refusal by the
    // device comes back as a fulfilled payload with success false, so that the loop below can read
    // its error code.
    if (!access.success) throw new Error(String(access.error));
    return access.payload;
  },
);

/** Longer each time: a device that refuses at once must not keep the phone busy. */
const PAUSES = [1000, 2000, 4000];
const CANCELLATIONS = ['Method_Interrupted', 'Failure_ActionCancelled'];

/** True once the check has ended without a verdict, and waits for its user. */
export function useCheckBackupOnMount() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const [isStopped, setIsStopped] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const conclude = (success: boolean) => {
    analytics.report({
      type: events.deviceSettingsCheckBackupFinishedEvent.name,
      payload: { success },
    });
    const { CheckBackupSuccess, CheckBackupFail } = DeviceCheckBackupStackRoutes;
    navigation.navigate((success ? CheckBackupSuccess : CheckBackupFail) as never);
  };
  useDeviceStep(async (isWanted) => {
    setIsStopped(false);
    // Four tries at most: pauses of 1000, 2000 and 4000 follow the first three, a pause of 0
    // follows the fourth, and then the loop ends in setIsStopped(true). Only errors that are
    // neither a verdict nor a cancellation get as far as the pause.
    for (const pause of [...PAUSES, 0]) {
      const outcome = await dispatch(checkBackupThunk());
      // The call can outlast the user's interest in it. Without this test a late answer would
      // still report a result and navigate.
      if (!isWanted()) return;
      if (!checkBackupThunk.fulfilled.match(outcome)) break;
      const answer = outcome.payload;
      if (answer.success) return conclude(true);
      if (answer.error.code === 'Failure_ProcessError') return conclude(false);
      if (CANCELLATIONS.includes(answer.error.code)) break;
      await resolveAfter(pause);
      if (!isWanted()) return;
    }
    setIsStopped(true);
  }, attempt);
  // The new number goes to useDeviceStep to ask for another run, and that run clears isStopped as
  // its first act.
  return { isStopped, checkAgain: () => setAttempt(attempt + 1) };
}

/** The first generation has no keys for words, and this phone must never learn them. */
export const selectCanCheckBackup = (state: RootState): boolean =>
  selectIsDeviceInitialized(state) &&
  !selectIsDeviceBackupRequired(state) &&
  !selectIsDeviceBackupUnfinished(state) &&
  selectDeviceModel(state) !== 'QA10';

export function useNavigateToCheckBackup() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const navigateToCheckBackup = () => {
    analytics.report({ type: events.deviceSettingsCheckBackupEnteredEvent.name });
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
      screen: DeviceSettingsStackRoutes.DeviceCheckBackupStack,
    });
  };
  return { navigateToCheckBackup };
}
