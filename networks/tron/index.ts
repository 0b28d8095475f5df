export {
  asTronAddress,
  TRON_ACCOUNT_ACTIVATION_FEE_SUN,
  TRON_BANDWIDTH_FORMULA_OVERHEAD,
  TRON_BANDWIDTH_SUN_PRICE,
  TRON_CREATE_ACCOUNT_FEE_SUN,
  TRON_DATA_MAX_BYTES,
  TRON_DECIMALS,
  TRON_MEMO_FEE_SUN,
  TRON_NOTE_MAX_BYTES,
  type TronAddress,
  tronAddressToHex,
  tronTxIdFromRawData,
} from '@korvel/tron';
export { Calldata } from '@velto-networks/ethereum';
export { tronValidator } from './addresses';
export { isSupportedTronNetwork, networkConfigBySymbol, supportedTronNetworks } from './config';
export { createTronVeltoCommonNetworkModule, tronAssets } from './module';
