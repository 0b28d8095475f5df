export {
  BackupDevice,
  BleUnpair,
  GetDeviceState,
  GetFeatures,
  GetFirmwareHash,
  LoadDevice,
  PingDevice,
  RecoveryDevice,
  TelemetryGet,
  WipeDevice,
} from './lifecycle';
export { ResetDevice } from './resetDevice';
export {
  ApplyFlags,
  ApplySettings,
  ChangeLanguage,
  ChangePin,
  ChangeWipeCode,
  SetBrightness,
  SetBusy,
  ShowDeviceTutorial,
} from './settings';
