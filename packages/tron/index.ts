export {
  isTronAddress,
  type TronAddress,
  tronAddressToHex,
  tronHexToAddress,
  tronTxIdFromRawData,
} from './address';
export {
  TRON_ACCOUNT_ACTIVATION_FEE_SUN,
  TRON_BANDWIDTH_FORMULA_OVERHEAD,
  TRON_BANDWIDTH_SUN_PRICE,
  TRON_CREATE_ACCOUNT_FEE_SUN,
  TRON_DECIMALS,
  TRON_MEMO_FEE_SUN,
  TRON_NOTE_MAX_BYTES,
} from './constants';
export { readSignedTransaction } from './signedTransaction';
export {
  decodeBroadcastTransaction,
  encodeBroadcastTransaction,
  encodeTronContractRawData,
  isEnergy,
  type TronContract,
  type TronContractType,
  type TronResource,
  type TronTransactionFields,
} from './transactions';
