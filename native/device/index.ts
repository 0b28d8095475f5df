export {
  DeviceDangerBanner,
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
export { ConfirmOnKorvelWrapper } from './confirmOnDevice/ConfirmOnKorvel';
export { ConfirmOnKorvelAnimation } from './confirmOnDevice/ConfirmOnKorvelAnimation';
export { DeviceSays } from './confirmOnDevice/DeviceSays';
export {
  type ConfirmOnKorvelController,
  useConfirmOnKorvelController,
} from './confirmOnDevice/useConfirmOnKorvelController';
export {
  DeviceInteractionScreenWrapper,
  useCancelDeviceCall,
} from './DeviceInteractionScreenWrapper';
export { deviceOnboardingReducer, setWasDeviceOnboardingCancelled } from './deviceOnboardingSlice';
export { FlowDeviceProvider, useFlowDevice } from './flowDevice';
export { deviceConnectionMiddleware } from './middlewares/deviceConnection';
export {
  nativeFirmwareActions,
  nativeFirmwareReducer,
  selectIsFirmwareInstallationRunning,
  setTemporaryRememberedDeviceThunk,
} from './nativeFirmwareSlice';
export { ConnectorImage } from './pictures/connector';
export { DeviceImage } from './pictures/DeviceImage';
export { createRerunFwAuthenticityChecksCall } from './rerunFirmwareChecks';
export {
  ConnectAndUnlockDeviceScreenContent,
  ContinueOnKorvelScreenContent,
  TurnOnAndUnlockDeviceScreenContent,
} from './screenContents';
export { type DeviceAnswer, isCancellation, useAskDevice } from './services/askDevice';
export { useMakeBackup } from './services/makeBackup';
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
export { createAndBackupWalletThunk, recoverWalletThunk } from './services/walletSetup';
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
