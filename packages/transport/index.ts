export { AbstractApiTransport, type ApiTransportSettings } from './apiTransport';
export { BridgeTransport } from './bridge/bridgeTransport';
export { ping } from './bridge/ping';
export {
  type ApiType,
  DEVICE_TYPE,
  type DescriptorApiLevel,
  DescriptorModel,
  getBLEDescriptorModel,
  getUSBDescriptorModel,
  PathInternal,
  PathPublic,
  Session,
  type TransportDescriptor,
} from './descriptors';
export { DeviceApi, type Logger, type OpenOptions, silentLogger } from './deviceApi';
export { empty, emptySync } from './emptyApi';
export {
  type Channel,
  type DeviceEvent,
  type NotificationPayload,
  TRANSPORT,
  type TransportEvents,
} from './events';
export { KHP_ERROR_CODES, khp } from './khp/codec';
export { v2 } from './khp/frames';
export {
  getCpaceHostKeys,
  getKhpPairingMethod,
  getSharedSecret,
  validateCodeEntryTag,
  validateNfcTag,
  validateQrCodeTag,
} from './khp/pairing';
export {
  type KhpCredentials,
  type KhpHandshakeCredentials,
  type KhpPhase,
  KhpState,
} from './khp/state';
export { type Definition, KRVD_KIND, krvd } from './krvd';
export { bridge, type TransportProtocol, v1 } from './protocols';
export {
  decode as decodePushNotification,
  type KorvelPushNotification,
  KorvelPushNotificationMode,
  KorvelPushNotificationType,
} from './pushNotifications';
export {
  error,
  isErrorWithoutDeviceInteraction,
  success,
  TRANSPORT_ERROR,
  type TransportFailure,
  type TransportResult,
  unknownError,
} from './results';
export { type AcquireInput, SessionsBackground } from './sessions';
export {
  type CallOptions,
  isTransportInstance,
  type ReceiveOptions,
  TransportBase,
  type TransportSettings,
} from './transportBase';
export { cutIntoPackets } from './usb/packets';
export { type ReadMessageBuffer, readMessageBuffer } from './usb/readMessageBuffer';
export { UsbApi, type UsbApiOptions } from './usb/usbApi';
export { UsbApiLegacy } from './usb/usbApiLegacy';
export type { UsbDevice, UsbInterface } from './usb/usbInterface';
