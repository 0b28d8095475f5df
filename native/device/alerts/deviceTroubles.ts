// What keeps the selected device from being used, as far as the user has to hear of it.
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import {
  getStatus,
  isFirmwareVersionSupported,
  selectDeviceFirmwareVersionArray,
  selectDeviceModel,
  selectIsConnectedDeviceUninitialized,
  selectIsDeviceConnected,
  selectIsDeviceInBootloader,
  selectIsKhpInProgress,
  selectIsPortfolioTrackerDevice,
  selectIsUnacquiredDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { selectIsFirmwareInstallationRunning } from '../nativeFirmwareSlice';
import { selectIsDeviceSetupSupported } from '../services/selectors';

/** Only for a device that lies there, and a user who knows the app. */
export const selectCanTellOfDevice = (state: RootState): boolean =>
  selectIsOnboardingFinished(state) &&
  selectIsDeviceConnected(state) &&
  !selectIsPortfolioTrackerDevice(state);

/** Tells one device from another, also those that could not be read. */
export function selectDeviceKey(state: RootState): string | undefined {
  const device = selectSelectedDevice(state);
  return device && [device.id, device.path].join();
}

export const selectDeviceErrorText = (state: RootState): string | undefined => {
  const device = selectSelectedDevice(state);
  return (device && 'error' in device && device.error) || undefined;
};

export function selectHasToBeAcquired(state: RootState): boolean {
  const device = selectSelectedDevice(state);
  if (!device || !selectIsUnacquiredDevice(state)) return false;
  // A device that is locked or busy says so elsewhere, and is read as soon as it can be.
  const isWaiting = getStatus(device) !== 'unacquired';
  return !isWaiting && !selectIsKhpInProgress(state) && !selectIsFirmwareInstallationRunning(state);
}

export const selectIsFirmwareTooOld = (state: RootState): boolean =>
  !selectIsUnacquiredDevice(state) &&
  !selectIsDeviceInBootloader(state) &&
  !isFirmwareVersionSupported(selectDeviceFirmwareVersionArray(state), selectDeviceModel(state));

/** Where the app can set the device up itself, it leads there. */
export const selectHasToBeSetUpElsewhere = (state: RootState): boolean =>
  selectIsConnectedDeviceUninitialized(state) &&
  !selectIsUnacquiredDevice(state) &&
  selectDeviceErrorText(state) === undefined &&
  !selectIsDeviceInBootloader(state) &&
  !selectIsFirmwareInstallationRunning(state) &&
  !selectIsDeviceSetupSupported(state);
