export {
  ConfirmOnKorvelWrapper,
  type ConfirmOnKorvelWrapperProps,
} from './confirmOnDevice/ConfirmOnKorvel';
export { ConfirmOnKorvelAnimation } from './confirmOnDevice/ConfirmOnKorvelAnimation';
export {
  type ConfirmOnKorvelController,
  type ConfirmOnKorvelHandle,
  useConfirmOnKorvelController,
} from './confirmOnDevice/useConfirmOnKorvelController';
export { useConfirmOnKorvelSheet } from './confirmOnDevice/useConfirmOnKorvelSheet';
export { DeviceInteractionScreenWrapper } from './DeviceInteractionScreenWrapper';
export { deviceConnectionMiddleware } from './middlewares/deviceConnection';
export { ConnectDeviceAnimation, TurnOnDeviceAnimation } from './pictures/animations';
export { useMutedVideoPlayer } from './pictures/clipPlayer';
export { ConnectorImage } from './pictures/connector';
export { DeviceImage } from './pictures/DeviceImage';
export { KorvelAnimation } from './pictures/KorvelAnimation';
export {
  ConnectAndUnlockDeviceScreenContent,
  ContinueOnKorvelScreenContent,
  FollowDeviceScreenContent,
  TurnOnAndUnlockDeviceScreenContent,
} from './screenContents';
export {
  DEVICE_CONNECTION_BLACKLISTED_ROUTES,
  DEVICE_DISCONNECTION_BLACKLISTED_ROUTES,
} from './services/routes';
export {
  selectDeviceTotalFiatBalanceByDeviceState,
  selectIsAppConnectionAvailable,
  selectIsDeviceConnectedAndKhpUnlocked,
  selectIsDeviceReadyToUseAndAuthorized,
  selectIsDeviceSetupSupported,
  selectSelectedDeviceTotalFiatBalance,
  selectShouldFactoryResetBeVisible,
} from './services/selectors';
export { createAndBackupWalletThunk, recoverWalletThunk } from './services/walletSetup';
