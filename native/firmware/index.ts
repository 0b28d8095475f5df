// The device screens below this room need the flag too, so it lives with them.
export {
  nativeFirmwareActions,
  selectIsFirmwareInstallationRunning,
  setTemporaryRememberedDeviceThunk,
} from '@velto-native/device';
