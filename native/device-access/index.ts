export { deviceAccessMutex } from './deviceAccessMutex';
export {
  clearAndUnlockDeviceAccessQueue,
  requestDeviceAccess,
  requestPrioritizedDeviceAccess,
  withdrawDeviceAccessRequest,
} from './requestDeviceAccess';
