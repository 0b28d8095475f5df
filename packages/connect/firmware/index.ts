export { getFirmwareMode, getFirmwareType } from './deviceFirmware';
export {
  getFirmwareReleaseConfigInfo,
  getFirmwareStatus,
  getLanguage,
  getLocalFirmwareConfig,
  getReleaseAsset,
  getReleaseByVersion,
  getRemoteFirmwareConfig,
  isProductionFirmwareChannel,
} from './releases';
