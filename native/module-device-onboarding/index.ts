export { DeviceOnboardingStackNavigator } from './DeviceOnboardingStackNavigator';
export { BackupFailedModalScreen } from './warnings/BackupFailedModalScreen';
export { WalletBackupNotSetWarningBottomSheet } from './warnings/WalletBackupNotSetWarningBottomSheet';
