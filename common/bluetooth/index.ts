export { bluetoothActions } from './actions';
export { type BluetoothDevice, type ConnectionStatus, filterOutOldDuplicates } from './devices';
export { parseManufacturerData, serializeManufacturerData } from './manufacturerData';
export { prepareBluetoothReducerCreator } from './reducer';
export {
  selectAdapterStatus,
  selectAutoConnectPolicy,
  selectIsDeviceOsUnpairingRequired,
  selectKnownDeviceByDeviceId,
  selectKnownDevices,
  selectNearbyDevices,
} from './selectors';
export {
  type AdapterStatus,
  BLUETOOTH_PREFIX,
  type BluetoothState,
  prepareInitialState,
  type ScanStatus,
} from './state';
