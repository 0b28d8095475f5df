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
  isAndroid,
  isCodesignBuild,
  isDesktop,
  isDevEnv,
  isNative,
  isWeb,
  type PhoneFacts,
  providePhoneFacts,
} from './environment';
