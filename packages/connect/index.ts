// What the app takes from the device's messages and transports, it takes from here.
export { MessagesSchema as PROTO } from '@korvel/messages';
export { KorvelPushNotificationType } from '@korvel/transport';
export { DEFAULT_SORTING_STRATEGY } from '@korvel/utxo';
export type {
  DiscoveryCoinParams,
  DiscoveryProgressResponse,
} from './api/accounts/discoveryRequests';
export type { AccountType, SelectedAccount } from './api/accounts/selectAccount';
export { readSignedTransaction } from './api/blockchain/readSignedTransaction';
export type { MethodInfo } from './api/common/AbstractMethod';
export { isGrantable, type Permission } from './api/common/permissions';
export { getOriginalTxids, getPreviousTxids } from './api/common/transactionIds';
export { getSolanaTokenDefinition } from './api/solana/tokenDefinition';
export { getKorvelConnect, KorvelConnect, KorvelConnect as default } from './connect';
export {
  type AcquiredDevice,
  asBluetoothDeviceId,
  asStaticSessionId,
  type DeviceKhp,
  type DeviceMessageObject,
  type DeviceSelector,
  type DeviceState,
  type FirmwareAuthenticityChecks,
  type FirmwareHashError,
  type FirmwareRevisionCheckResult,
  type FirmwareRevisionError,
  type StaticSessionId,
} from './contract/device';
export {
  BLOCKCHAIN,
  BLOCKCHAIN_EVENT,
  DEVICE,
  DEVICE_EVENT,
  type KhpPairingStatus,
  TRANSPORT_EVENT,
  UI_EVENT,
  UI_EVENTS,
  UI_REQUEST,
  UI_REQUESTS,
  UI_RESPONSE,
} from './contract/events';
export {
  type BlockchainEventMessage,
  type CallOptions,
  type ConnectFailure,
  type ConnectResponse,
  type DeviceEventMessage,
  isBlockchainEventOfType,
  type TransportEventMessage,
  type UiEventMessage,
  type UiRequestMessage,
} from './contract/messages';
export type { FeeLevel } from './contract/schemas';
export type { ConnectApi } from './core/apiObject';
export { API_NAMES, type ApiName } from './core/registry';
export { asCoinSymbol, getCoinInfoOrThrow } from './data/coinInfo';
export { DEEPLINK_VERSION, FIRMWARE, PAGING } from './data/constants';
export {
  getDefinitionsVersionForFirmware,
  getEthereumDefinitionsBaseUrl,
} from './data/definitions';
export type { KhpCredentials } from './data/khpSettings';
export type { ConnectSettings, ImageStore } from './data/settings';
export { isSameWallet, parseStaticSessionId } from './device/wallet';
export {
  ERRORS,
  type ErrorCode,
  KorvelError,
  type SerializedError,
  serializeError,
  TypedError,
} from './errors';
export { comparePath, getSerializedPath, validatePath } from './utils/paths';
