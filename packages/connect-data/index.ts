export {
  type BitcoinCoinEntry,
  type CoinSupport,
  coinsData,
  type EthereumCoinEntry,
  type MiscCoinEntry,
} from './coins/coins';
export {
  firmwareAssets,
  firmwareConfigCodesignPublicKey,
  firmwareConfigDevPublicKey,
  firmwareReleaseConfigAssets,
} from './firmware/assets';
export {
  type FirmwareAssets,
  FirmwareRelease,
  type FirmwareReleaseConfig,
  type FirmwareReleaseConfigFile,
  type FirmwareReleaseConfigInfo,
  type FirmwareReleaseEntry,
  type FirmwareReleaseFileEntry,
  type FirmwareStatus,
  FirmwareType,
} from './firmware/types';
