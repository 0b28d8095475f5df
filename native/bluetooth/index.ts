export {
  selectIsDeviceOsUnpairingRequired as selectIsBluetoothDeviceOsUnpairingRequired,
  selectKnownDevices as selectKnownBluetoothDevices,
} from '@velto-common/bluetooth';
export { BluetoothDeviceList } from './BluetoothDeviceList';
export { selectBluetoothPermissionStatus } from './bluetoothSlice';
export type { BleCentral, BleError, BleListener, Peripheral } from './central';
export { NearbyBluetoothDevices } from './NearbyBluetoothDevices';
export { NativeBluetoothTransport } from './nativeBluetoothTransport';
export { useBluetoothAdapter } from './useBluetoothAdapter';
export { useBluetoothAlerts } from './useBluetoothAlerts';
export { useBluetoothDevice } from './useBluetoothDevice';
export { useBluetoothSettings } from './useBluetoothSettings';
export { useHoldDevice } from './useHoldDevice';
