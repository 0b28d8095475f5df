import { KorvelConnect } from '@korvel/connect';
import { isNative } from '@korvel/env-utils';
import { arrayPartition } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import { notificationsActions } from '@velto-common/toast-notifications';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { DEVICE_MODULE_PREFIX, PORTFOLIO_TRACKER_DEVICE_ID } from './constants';
import { sortByTimestamp } from './deviceNumbers';
import { type AnyDevice, getSelectedDevice } from './deviceRecord';
import { selectDevices, selectIsSameOrNewDevice, selectSelectedDevice } from './deviceSelectors';
import { deviceActions } from './deviceSlice';

export const acquireDeviceThunk = createThunk(
  `${DEVICE_MODULE_PREFIX}/acquireDeviceThunk`,
  async (
    { requestedDevice }: { requestedDevice?: KorvelDevice },
    { dispatch, getState, rejectWithValue },
  ) => {
    const device = requestedDevice ?? selectSelectedDevice(getState());
    if (!device) return rejectWithValue({ error: 'Device_NotFound' });

    const response = await KorvelConnect.getFeatures({ device });
    if (response.success) return undefined;

    const { code, message } = response.error;
    // The pairing screen tells of a wrong code itself.
    if (code !== 'Device_KhpPairingTagInvalid')
      dispatch(notificationsActions.addToast({ type: 'acquire-error', device, error: message }));
    return rejectWithValue({ error: message });
  },
);

/** The stored entry for a record that may be a stored one or have come from the library. */
function findEntry(devices: readonly KorvelDevice[], device: AnyDevice | undefined) {
  if (!device) return undefined;
  if (device.ts !== undefined) return getSelectedDevice(device, devices);
  return sortByTimestamp(devices.filter(({ path }) => path !== '' && path === device.path))[0];
}

export const selectDeviceThunk = createThunk(
  `${DEVICE_MODULE_PREFIX}/selectDevice`,
  (
    { device, isNewlyConnected }: { device?: AnyDevice; isNewlyConnected?: boolean },
    { dispatch, getState },
  ) => {
    const choice = findEntry(selectDevices(getState()), device);
    dispatch(deviceActions.selectDevice(choice, { isNewlyConnected }));
    return { device: choice };
  },
);

export const selectNewlyConnectedDeviceThunk = createThunk(
  `${DEVICE_MODULE_PREFIX}/selectNewlyConnectedDevice`,
  ({ device }: { device: AnyDevice }, { dispatch, getState, rejectWithValue }) => {
    if (!isNative() && !selectIsSameOrNewDevice(getState(), device as KorvelDevice))
      return rejectWithValue('no-need-to-select');
    dispatch(selectDeviceThunk({ device, isNewlyConnected: true }));
    return undefined;
  },
);

/** Newest first, the portfolio tracker after every real device. */
export function sortDevices<T extends Pick<KorvelDevice, 'id' | 'ts'>>(devices: readonly T[]): T[] {
  const [real, tracker] = arrayPartition(
    sortByTimestamp(devices),
    ({ id }) => id !== PORTFOLIO_TRACKER_DEVICE_ID,
  );
  return [...real, ...tracker];
}

/** At the start of the app the newest of the remembered wallets is shown. */
export const initDevicesThunk = createThunk(
  `${DEVICE_MODULE_PREFIX}/initDevices`,
  (_: void, { dispatch, getState }) => {
    const [device] = sortDevices(selectDevices(getState()));
    if (device && !selectSelectedDevice(getState())) dispatch(selectDeviceThunk({ device }));
  },
);
