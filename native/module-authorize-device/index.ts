export { AuthorizeDeviceStackNavigator } from './AuthorizeDeviceStackNavigator';
export { PassphraseStackNavigator } from './PassphraseStackNavigator';
