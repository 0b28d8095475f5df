export {
  selectIsDeviceOsUnpairingRequired as selectIsBluetoothDeviceOsUnpairingRequired,
  selectKnownDevices as selectKnownBluetoothDevices,
} from '@velto-common/bluetooth';
export { BluetoothDeviceList } from './BluetoothDeviceList';
export { bluetoothManager } from './bluetoothManager';
export { selectBluetoothPermissionStatus, updatePermissionStatus } from './bluetoothSlice';
export type { BleCentral, BleError, BleListener, Peripheral } from './central';
export { DeviceColorImage } from './DeviceColorImage';
export { NearbyBluetoothDevices } from './NearbyBluetoothDevices';
export { NativeBluetoothTransport } from './nativeBluetoothTransport';
export { BleErrorCode } from './phoneCentral';
export { useBluetoothAdapter } from './useBluetoothAdapter';
export { useBluetoothAlerts } from './useBluetoothAlerts';
export { useBluetoothDevice } from './useBluetoothDevice';
export { useBluetoothPermissions } from './useBluetoothPermissions';
export { useBluetoothScanner } from './useBluetoothScanner';
export { useBluetoothSettings } from './useBluetoothSettings';
