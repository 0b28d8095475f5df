export {
  IncompatibleFirmwareModalAppendix,
  UnacquiredDeviceModalAppendix,
  UninitializedDeviceModalAppendix,
} from './alerts/appendices';
export {
  DeviceDangerBanner,
  deviceDangerBannerAtom,
  useIsDeviceDangerBannerVisible,
  useRenderDeviceDangerBanner,
} from './alerts/dangerBanner';
export { useBackupFailedNotice } from './alerts/useBackupFailedNotice';
export { useDetectDeviceError } from './alerts/useDetectDeviceError';
export { useDeviceAlarm } from './alerts/useDeviceAlarm';
export { useDeviceCompromisedNotification } from './alerts/useDeviceCompromisedNotification';
export { useDeviceLowBatteryAlert } from './alerts/useDeviceLowBatteryAlert';
export { useOfferRequiredUpdate } from './alerts/useOfferRequiredUpdate';
export { ContinueOnKorvelScreen } from './ContinueOnKorvelScreen';
export {
  ConfirmOnKorvelWrapper,
  type ConfirmOnKorvelWrapperProps,
} from './confirmOnDevice/ConfirmOnKorvel';
export { ConfirmOnKorvelAnimation } from './confirmOnDevice/ConfirmOnKorvelAnimation';
export { DeviceSays } from './confirmOnDevice/DeviceSays';
export {
  type ConfirmOnKorvelController,
  type ConfirmOnKorvelHandle,
  useConfirmOnKorvelController,
} from './confirmOnDevice/useConfirmOnKorvelController';
export { useConfirmOnKorvelSheet } from './confirmOnDevice/useConfirmOnKorvelSheet';
export {
  DeviceInteractionScreenWrapper,
  useCancelDeviceCall,
} from './DeviceInteractionScreenWrapper';
export {
  type DeviceOnboardingState,
  deviceOnboardingReducer,
  deviceOnboardingSliceInitialState,
  selectWasDeviceOnboardingCancelled,
  setWasDeviceOnboardingCancelled,
} from './deviceOnboardingSlice';
export {
  FlowDeviceProvider,
  type FlowDeviceStatus,
  useFlowDevice,
} from './flowDevice';
export { deviceConnectionMiddleware } from './middlewares/deviceConnection';
export {
  type NativeFirmwareState,
  nativeFirmwareActions,
  nativeFirmwareInitialState,
  nativeFirmwareReducer,
  nativeFirmwareSlice,
  selectIsFirmwareInstallationRunning,
  setTemporaryRememberedDeviceThunk,
} from './nativeFirmwareSlice';
export { ConnectDeviceAnimation, TurnOnDeviceAnimation } from './pictures/animations';
export { useMutedVideoPlayer } from './pictures/clipPlayer';
export { ConnectorImage } from './pictures/connector';
export { DeviceImage } from './pictures/DeviceImage';
export { KorvelAnimation } from './pictures/KorvelAnimation';
export { createRerunFwAuthenticityChecksCall } from './rerunFirmwareChecks';
export {
  ConnectAndUnlockDeviceScreenContent,
  ContinueOnKorvelScreenContent,
  FollowDeviceScreenContent,
  TurnOnAndUnlockDeviceScreenContent,
} from './screenContents';
export { type DeviceAnswer, isCancellation, useAskDevice } from './services/askDevice';
export { useMakeBackup } from './services/makeBackup';
export {
  DEVICE_CONNECTION_BLACKLISTED_ROUTES,
  DEVICE_DISCONNECTION_BLACKLISTED_ROUTES,
} from './services/routes';
export {
  canDeviceBeSetUp,
  getNeededRelease,
  getOfferedRelease,
  isDeviceLocked,
  lacksFirmware,
  selectDeviceTotalFiatBalanceByDeviceState,
  selectIsAppConnectionAvailable,
  selectIsDeviceConnectedAndKhpUnlocked,
  selectIsDeviceReadyToUseAndAuthorized,
  selectIsDeviceSetupSupported,
  selectSelectedDeviceTotalFiatBalance,
  selectShouldFactoryResetBeVisible,
} from './services/selectors';
export {
  createAndBackupWalletThunk,
  learnWhatIsLeft,
  recoverWalletThunk,
} from './services/walletSetup';
export { useCoinLabel } from './useCoinLabel';
export { useConnectDeviceHandler } from './useConnectDeviceHandler';
export { useDeviceAuthenticityCheck } from './useDeviceAuthenticityCheck';
export { useDeviceStep } from './useDeviceStep';
export { useReportConnectionsToAnalytics } from './useReportConnections';
export { useWipeDevice } from './useWipeDevice';
export { SwipeableWalkthrough } from './walkthrough/SwipeableWalkthrough';
export {
  SwipeableWalkthroughCloseButton,
  SwipeableWalkthroughScreenHeader,
} from './walkthrough/SwipeableWalkthroughScreenHeader';
export {
  SwipeableWalkthroughStep,
  SwipeableWalkthroughStepHeader,
  type SwipeableWalkthroughStepProps,
} from './walkthrough/SwipeableWalkthroughStep';
