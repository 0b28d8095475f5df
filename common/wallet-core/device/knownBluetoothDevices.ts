// What forgetting a device asks of the wireless devices. `common/bluetooth` will own it.
import { createAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

type KnownDevice = { id: string; deviceId?: string };
type BluetoothView = { bluetooth?: { knownDevices?: KnownDevice[] } };

export const removeKnownDeviceAction = createAction<{ id: string }>(
  '@velto/bluetooth/remove-known-device',
);

export const selectKnownDeviceByDeviceId = (state: RootState, deviceId: string) =>
  (state as BluetoothView).bluetooth?.knownDevices?.find((known) => known.deviceId === deviceId);
