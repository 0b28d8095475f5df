export { DeviceManager } from './DeviceManager';
export { DeviceManagerScreenHeader } from './DeviceManagerScreenHeader';
export { ConnectionDot } from './items/DeviceConnectionStatus';
export { WalletName } from './items/WalletLabel';
export { DeviceManagerHost } from './panel/InFrontOfScreens';
export { useWithAccountDevice } from './useWithAccountDevice';
