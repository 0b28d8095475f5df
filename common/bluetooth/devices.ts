import type { ManufacturerData } from './manufacturerData';

export type ConnectionStatus =
  | { type: 'disconnected' | 'connecting' | 'pairing' | 'connected' | 'pairing-canceled' }
  | { type: 'pairing-error' | 'connection-error'; error: string };

export type BluetoothDevice = {
  /** The phone's own name for it. */
  id: string;
  /** The advertised one. */
  name: string;
  manufacturerData: ManufacturerData;
  /** Milliseconds since the epoch. */
  lastUpdatedTimestamp: number;
  connectionStatus: ConnectionStatus;
  connected: boolean;
  /** What the device calls itself, once it has been asked. */
  deviceId?: string;
};

/**
 * A device that is open for pairing changes its address now and then: until the old one is forgotten, it
 * is seen twice.
 */
export const filterOutOldDuplicates = (devices: readonly BluetoothDevice[]): BluetoothDevice[] =>
  devices.filter(
    (device) =>
      !device.manufacturerData.filterPolicy?.pairing ||
      !devices.some(
        (other) =>
          other.id !== device.id &&
          other.name === device.name &&
          other.manufacturerData.deviceColor === device.manufacturerData.deviceColor &&
          other.manufacturerData.deviceModel === device.manufacturerData.deviceModel &&
          other.lastUpdatedTimestamp > device.lastUpdatedTimestamp,
      ),
  );

/** A record that comes from the storage: whatever it was doing, it does no more. */
export const deserializeBluetoothDeviceSerialization = (
  device: BluetoothDevice,
): BluetoothDevice => ({
  ...device,
  connected: false,
  connectionStatus: { type: 'disconnected' },
});
