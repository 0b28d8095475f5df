export { DeviceSettingsStackNavigator } from './DeviceSettingsStackNavigator';
