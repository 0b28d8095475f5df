export {
  type NativeFirmwareState,
  nativeFirmwareActions,
  nativeFirmwareInitialState,
  nativeFirmwareReducer,
  nativeFirmwareSlice,
  selectIsFirmwareInstallationRunning,
  setTemporaryRememberedDeviceThunk,
} from './nativeFirmwareSlice';
