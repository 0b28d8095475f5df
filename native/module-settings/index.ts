export { SettingsScreen } from './root/SettingsScreen';
export { SettingsStackNavigator } from './SettingsStackNavigator';
