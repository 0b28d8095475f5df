export type {
  ApiType,
  DeviceEvent as TransportDeviceEvent,
  KhpState,
  Session,
  TransportBase as Transport,
  TransportDescriptor,
  TransportFailure,
  TransportProtocol,
  TransportResult,
} from '@korvel/transport';
