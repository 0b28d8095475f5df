export {
  selectIsDeviceOsUnpairingRequired as selectIsBluetoothDeviceOsUnpairingRequired,
  selectKnownDevices as selectKnownBluetoothDevices,
} from '@velto-common/bluetooth';
export {
  bluetoothInitialState,
  forgetBluetoothDeviceThunk,
  prepareBluetoothReducer,
  selectBluetoothPermissionStatus,
  updatePermissionStatus,
} from './bluetoothSlice';
export type { BleCentral, BleError, BleListener, Peripheral } from './central';
