import { AbstractApiTransport, type ApiTransportSettings } from '../apiTransport';
import type { Session } from '../descriptors';
import type { TransportResult } from '../results';
import type { TransportBase } from '../transportBase';
import { UsbApi } from '../usb/usbApi';
import type { UsbInterface } from '../usb/usbInterface';

/** What the phone has, over a host of the test's own. */
export class TestUsbTransport extends AbstractApiTransport {
  readonly name = 'NativeUsbTransport';

  constructor({ usbInterface, ...rest }: ApiTransportSettings & { usbInterface: UsbInterface }) {
    const api = new UsbApi({ usbInterface, logger: rest.logger });
    api.nativeWriteChunking = true;
    super({ ...rest, api });
  }
}

export async function unwrap<T>(result: TransportResult<T> | Promise<TransportResult<T>>) {
  const settled = await result;
  if (!settled.success) throw new Error(settled.error.message ?? settled.error.code);
  return settled.payload;
}

/** Takes the only device, or the one at a place in the list. */
export async function acquireFirst(transport: TransportBase, index = 0): Promise<Session> {
  const descriptor = (await unwrap(transport.enumerate()))[index]!;
  const { path, session: previous } = descriptor;
  return unwrap(transport.acquire({ input: { path, previous } }));
}
