export { AuthorizeDeviceStackNavigator } from './AuthorizeDeviceStackNavigator';
