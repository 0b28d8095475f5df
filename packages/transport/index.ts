export { AbstractApiTransport, type ApiTransportSettings } from './apiTransport';
export { BridgeTransport } from './bridge/bridgeTransport';
export {
  type ApiType,
  DEVICE_TYPE,
  type DescriptorApiLevel,
  DescriptorModel,
  getBLEDescriptorModel,
  PathInternal,
  Session,
  type TransportDescriptor,
} from './descriptors';
export { DeviceApi, type Logger, type OpenOptions, silentLogger } from './deviceApi';
export { empty } from './emptyApi';
export { type DeviceEvent, type NotificationPayload, TRANSPORT } from './events';
export { KHP_ERROR_CODES, khp } from './khp/codec';
export { v2 } from './khp/frames';
export {
  getCpaceHostKeys,
  getSharedSecret,
  validateCodeEntryTag,
  validateNfcTag,
  validateQrCodeTag,
} from './khp/pairing';
export { type KhpCredentials, type KhpHandshakeCredentials, KhpState } from './khp/state';
export { KRVD_KIND, krvd } from './krvd';
export { bridge, type TransportProtocol, v1 } from './protocols';
export { decode as decodePushNotification, KorvelPushNotificationType } from './pushNotifications';
export {
  error,
  isErrorWithoutDeviceInteraction,
  success,
  TRANSPORT_ERROR,
  type TransportFailure,
  type TransportResult,
} from './results';
export { type CallOptions, isTransportInstance, TransportBase } from './transportBase';
export { cutIntoPackets } from './usb/packets';
export { readMessageBuffer } from './usb/readMessageBuffer';
export { UsbApi } from './usb/usbApi';
export type { UsbDevice, UsbInterface } from './usb/usbInterface';
