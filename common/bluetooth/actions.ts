import { createAction } from '@reduxjs/toolkit';
import type { BluetoothDevice, ConnectionStatus } from './devices';
import { type AdapterStatus, BLUETOOTH_PREFIX, type ScanStatus } from './state';

// Each copies what it names: callers hand in records with more than that.
export const bluetoothActions = {
  adapterEventAction: createAction(
    `${BLUETOOTH_PREFIX}/adapter-event`,
    ({ status }: { status: AdapterStatus }) => ({ payload: { status } }),
  ),
  scanStatusAction: createAction(
    `${BLUETOOTH_PREFIX}/scan-status`,
    ({ status }: { status: ScanStatus }) => ({ payload: { status } }),
  ),
  nearbyDevicesUpdateAction: createAction(
    `${BLUETOOTH_PREFIX}/nearby-devices-update`,
    ({ nearbyDevices }: { nearbyDevices: BluetoothDevice[] }) => ({ payload: { nearbyDevices } }),
  ),
  knownDevicesUpdateAction: createAction(
    `${BLUETOOTH_PREFIX}/known-devices-update`,
    ({ knownDevices }: { knownDevices: BluetoothDevice[] }) => ({ payload: { knownDevices } }),
  ),
  removeKnownDeviceAction: createAction(
    `${BLUETOOTH_PREFIX}/remove-known-device`,
    ({ id }: { id: string }) => ({ payload: { id } }),
  ),
  deviceUpdateAction: createAction(
    `${BLUETOOTH_PREFIX}/device-update-event`,
    ({ device }: { device: BluetoothDevice }) => ({ payload: { device } }),
  ),
  updateDeviceConnectionStatus: createAction(
    `${BLUETOOTH_PREFIX}/update-device-connection-status`,
    ({
      deviceId,
      connectionStatus,
    }: {
      /** The Bluetooth one. */
      deviceId: string;
      connectionStatus: ConnectionStatus;
    }) => ({ payload: { deviceId, connectionStatus } }),
  ),
  enableAutoConnect: createAction(`${BLUETOOTH_PREFIX}/enable-auto-connect`),
  setIsDeviceOsUnpairingRequired: createAction(
    `${BLUETOOTH_PREFIX}/set-is-device-os-unpairing-required`,
    (isDeviceOsUnpairingRequired: boolean, options?: { skipToggleModalConnection?: boolean }) => ({
      payload: {
        isDeviceOsUnpairingRequired,
        skipToggleModalConnection: Boolean(options?.skipToggleModalConnection),
      },
    }),
  ),
};
