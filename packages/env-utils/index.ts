export { getBrowserName, getBrowserVersion } from './browser';
export {
  getCommitHash,
  getEnvironment,
  getOsName,
  getOsVersion,
  getUserAgent,
  getVeltoVersion,
  getWindowHeight,
  getWindowWidth,
  isCodesignBuild,
  isNative,
  isWeb,
  providePhoneFacts,
} from './environment';
