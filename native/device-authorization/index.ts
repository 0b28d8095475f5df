export {
  type DeviceAuthorizationState,
  DeviceAuthorizationStep,
  deviceAuthorizationInitialState,
  deviceAuthorizationReducer,
  selectDeviceAuthorizationStep,
  selectPassphraseOnDevice,
  selectPassphraseRequestId,
  selectPinRequestType,
} from './authorizationSlice';
export {
  isFlowEndingButtonRequest,
  isPassphraseButtonRequestCode,
  isPassphraseRequest,
  isPinButtonRequestCode,
  isVeltoSyncButtonRequest,
  pinButtonRequestCodes,
} from './buttonRequests';
export { ConnectDeviceScreenHeader } from './ConnectDeviceScreenHeader';
export {
  ConnectionGuardContent,
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from './connectionGuard';
export { useDeviceReadyEvents } from './deviceReady';
export { useKhpAutoconnectActions, useKhpAutoconnectAlert } from './khp/autoconnect';
export {
  KhpPairingInfoHelpButton,
  KhpPairingInfoScreenContent,
  KhpPairingSuccessScreenContent,
} from './khp/infoContents';
export { KhpCodeEntryScreenContent } from './khp/KhpCodeEntryScreenContent';
export { useAgreeToKhpPairing } from './khp/useAgreeToKhpPairing';
export {
  PassphraseConfirmOnKorvelScreenContent,
  PassphraseContentScreenWrapper,
  PassphraseEnterOnKorvelScreenContent,
} from './passphrase/contents';
export {
  isPassphraseDiscoveryFailure,
  selectHasPassphraseError,
  selectHasPassphraseIncorrectError,
  selectHasPassphraseMismatchError,
  selectHasVerificationCancelledError,
  selectPassphraseDeviceNotEmpty,
  selectPassphraseDiscoveryCompleted,
} from './passphrase/discoveryOutcome';
export {
  EnterPassphraseOnKorvelButton,
  NoPassphraseButton,
  useHandleUiRequestPassphraseOnDevice,
} from './passphrase/otherAnswers';
export { PassphraseDuplicateAlert, PassphraseFlowDoneRedirect } from './passphrase/outcomes';
export { PassphraseForm } from './passphrase/PassphraseForm';
export { PassphraseScreenHeader } from './passphrase/PassphraseScreenHeader';
export { passphraseFormSchema } from './passphrase/passphraseForm';
export { DevicePinImage } from './pin/DevicePinImage';
export { PinOnKeypad } from './pin/PinOnKeypad';
export { pinFormSchema } from './pin/pinForm';
export { useTellWrongPin } from './pin/useTellWrongPin';
export { useDeviceGuardedSign } from './signing/useDeviceGuardedSign';
export { useHandleDeviceAuthorization } from './useHandleDeviceAuthorization';
export { useOnKhpPairingCanceled } from './useOnKhpPairingCanceled';
