export { DeviceAccessMutex, deviceAccessMutex } from './deviceAccessMutex';
export {
  clearAndUnlockDeviceAccessQueue,
  type DeviceAccessResult,
  requestDeviceAccess,
  requestPrioritizedDeviceAccess,
  withdrawDeviceAccessRequest,
} from './requestDeviceAccess';
