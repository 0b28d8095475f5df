export { bluetoothActions } from './actions';
export {
  type BluetoothDevice,
  type ConnectionStatus,
  deserializeBluetoothDeviceSerialization,
  filterOutOldDuplicates,
} from './devices';
export {
  type ManufacturerData,
  parseManufacturerData,
  serializeManufacturerData,
} from './manufacturerData';
export { prepareBluetoothReducerCreator } from './reducer';
export {
  prepareSelectAllDevices,
  selectAdapterStatus,
  selectAutoConnectPolicy,
  selectIsDeviceOsUnpairingRequired,
  selectKnownDeviceByDeviceId,
  selectKnownDevices,
  selectNearbyDevices,
  selectScanStatus,
} from './selectors';
export {
  type AdapterStatus,
  type AutoConnectPolicy,
  BLUETOOTH_PREFIX,
  type BluetoothState,
  prepareInitialState,
  type ScanStatus,
} from './state';
