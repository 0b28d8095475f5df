export { isProductionFirmwareChannel } from './channels';
export { getFirmwareMode, getFirmwareType } from './deviceFirmware';
export {
  calculateFirmwareHash,
  forgetDownload,
  getBinary,
  getBinaryOptional,
  parseFirmwareHeaders,
  shouldStripFwHeaders,
  stripFwHeaders,
} from './images';
export { getFirmwareLocation, getLanguage } from './location';
export {
  getLocalFirmwareConfig,
  getPublishedRelease,
  getReleaseAsset,
  getReleaseByVersion,
  getRemoteFirmwareConfig,
} from './releases';
export { getFirmwareReleaseConfigInfo, getFirmwareStatus } from './selection';
export {
  calculateXPubHash,
  calculateXPubHashes,
  checkXPubWithHashes,
  type XPubHashes,
} from './xpubHashes';
