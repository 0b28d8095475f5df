export { NativeUsbTransport } from './nativeUsbTransport';
