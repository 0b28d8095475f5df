export { ConnectPopupScreen } from './ConnectPopupScreen';
export { ConnectPermissionsScreen } from './permissions/ConnectPermissionsScreen';
