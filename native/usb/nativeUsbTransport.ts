import { AbstractApiTransport, type ApiTransportSettings, UsbApi } from '@korvel/transport';
import { WebUSB } from './webUsb';

/** Reaches devices that are plugged into the phone. */
export class NativeUsbTransport extends AbstractApiTransport {
  readonly name = 'NativeUsbTransport';

  constructor({ logger, ...settings }: ApiTransportSettings = {}) {
    const api = new UsbApi({ usbInterface: new WebUSB(), logger });
    // The phone's side takes whole messages: a call for each packet would be slow.
    api.nativeWriteChunking = true;
    super({ ...settings, logger, api });
  }
}
