import type { UsbInterface } from '@korvel/transport';

/** In a browser the app reaches devices through the bridge daemon, so there is nothing to list here. */
export class WebUSB implements UsbInterface {
  onconnect: UsbInterface['onconnect'] = null;
  ondisconnect: UsbInterface['ondisconnect'] = null;
  getDevices = async () => [];
}
