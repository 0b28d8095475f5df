import type { BluetoothDevice } from './devices';

export const BLUETOOTH_PREFIX = '@velto/bluetooth';

/** Of the phone's radio. */
export type AdapterStatus = 'unknown' | 'enabled' | 'disabled' | 'unauthorized' | 'unsupported';
export type ScanStatus = 'idle' | 'running' | 'error';
/**
 * Known devices are connected as soon as they are seen, but not while one is on a cable: it may be the
 * same one. "always" is for a user who has asked for the wireless one all the same.
 */
export type AutoConnectPolicy = 'unless-wired' | 'always';

export type BluetoothState = {
  adapterStatus: AdapterStatus;
  scanStatus: ScanStatus;
  nearbyDevices?: BluetoothDevice[];
  /** Connected before. All that outlives a restart. */
  knownDevices: BluetoothDevice[];
  autoConnectPolicy: AutoConnectPolicy;
  /** The user still has to remove the device in the phone's own settings. */
  isDeviceOsUnpairingRequired: boolean;
  /** Of the phone alone: "unavailable", "requested", or what its permission service answered. */
  permissionStatus?: string;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    bluetooth: BluetoothState;
  }
}

export const prepareInitialState = (): BluetoothState => ({
  adapterStatus: 'unknown',
  scanStatus: 'idle',
  nearbyDevices: [],
  knownDevices: [],
  autoConnectPolicy: 'unless-wired',
  isDeviceOsUnpairingRequired: false,
});
