export {
  type CompromisedDeviceCheck,
  selectCompromisedDeviceFailedCheck,
} from './compromisedDevice';
export {
  checkDeviceAuthenticityThunk,
  getIsDeviceAuthenticityCheckSupportedAndEnabled,
  getIsDeviceReadyForAuthenticityCheck,
  HAS_BRANDED_PLASTIC_WRAP_PACKAGING,
  isDeviceAuthenticityValid,
  SUPPORTS_DEVICE_AUTHENTICITY_CHECK,
  selectIsDeviceAuthenticityCheckSupported,
} from './deviceAuthenticity';
export {
  FIRMWARE_MODULE_PREFIX,
  type FirmwareState,
  firmwareActions,
  firmwareReducer,
  selectBackupTypes,
  selectFirmwareChannel,
} from './firmwareUpdateState';
export { FW_HASH_CHECK_DEFAULT_TIMEOUTS, selectFirmwareHashTimeLimits } from './hashTimeLimits';
export { reportSecurityCheckThunk, useCommonData, useReportDeviceCompromised } from './reporting';
export { useRetryFwAuthenticityChecks } from './retry';
export {
  type FirmwareCheckErrorScenario,
  filterInconclusiveAuthenticityChecks,
  getFirmwareAuthenticityCheckErrors,
  getHasHardFirmwareCheckError,
  getIsHardHashCheckError,
  getIsHardRevisionCheckError,
  getIsRetriableRevisionCheckError,
  getIsRevisionCheckErrorWithNotification,
  getIsSkippedHashCheckError,
  getIsSkippedRevisionCheckError,
  hashCheckErrorScenarios,
  revisionCheckErrorScenarios,
} from './scenarios';
export {
  selectFirmwareRevisionCheckErrorIfEnabled,
  selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice,
  selectIsEntropyCheckEnabledAndFailedForSelectedDevice,
  selectIsFwRevisionCheckOfflineError,
  selectSelectedDeviceFirmwareRevisionCheckErrorIfEnabled,
  selectShouldRetryFirmwareRevisionCheckError,
} from './selectors';
