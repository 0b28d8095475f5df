export { ActivityCenterButton, NotificationDot } from './ActivityCenterButton';
export { DeviceManager } from './DeviceManager';
export { DeviceManagerScreenHeader } from './DeviceManagerScreenHeader';
export { ConnectionDot } from './items/DeviceConnectionStatus';
export { DeviceManagerHost } from './panel/InFrontOfScreens';
