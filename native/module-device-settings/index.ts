export { DeviceSettingsStackNavigator } from './DeviceSettingsStackNavigator';
export { DevicePinProtectionStackNavigator } from './flows/pin';
export { BootloaderModeScreen } from './root/BootloaderModeScreen';
export { DeviceSettingsScreen } from './root/DeviceSettingsScreen';
