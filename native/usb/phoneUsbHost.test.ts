import {
  acquireFirst,
  SimulatedUsbHost,
  TestUsbTransport,
  unwrap,
} from '@korvel/transport/testing';
import { resolveAfter } from '@korvel/utils';
import { createDevice } from '@velto-simulators/device';
import { expect, it, vi } from 'vitest';
import { type Described, PhoneUsbHost, type WebUsbModule } from './phoneUsbHost';

/** What the native half promises, with simulated devices plugged into the phone. */
function createPhone() {
  const host = new SimulatedUsbHost();
  const ids = new Map<object, number>();
  const idOf = (handle: object) => {
    if (!ids.has(handle)) ids.set(handle, ids.size + 1);
    return ids.get(handle)!;
  };
  const find = (id: number) => [...host.handles.values()].find((handle) => idOf(handle) === id)!;
  const describe = (handle: ReturnType<typeof find>): Described => ({
    id: idOf(handle),
    productName: handle.productName ?? null,
    manufacturerName: handle.manufacturerName,
    serialNumber: handle.serialNumber ?? null,
    vendorId: handle.vendorId,
    productId: handle.productId,
    deviceVersionMajor: handle.deviceVersionMajor,
    deviceVersionMinor: handle.deviceVersionMinor,
  });
  const native: WebUsbModule = {
    addListener(event: string, listener: (device: never) => void) {
      if (event === 'onConnect')
        host.onconnect = ({ device }) => listener(describe(device as never) as never);
      else host.ondisconnect = ({ device }) => listener({ id: idOf(device) } as never);
    },
    getDevices: async () => [...host.handles.values()].map(describe),
    open: (id) => find(id).open(),
    close: (id) => find(id).close(),
    reset: (id) => find(id).reset(),
    selectConfiguration: (id, value) => find(id).selectConfiguration(value),
    claimInterface: (id) => find(id).claimInterface(),
    releaseInterface: (id) => find(id).releaseInterface(),
    transferIn: async (id) => {
      const { data } = await find(id).transferIn();
      return new Uint8Array(data.buffer, data.byteOffset, data.byteLength);
    },
    transferOut: async (id, endpoint, bytes) => {
      // The phone writes packets, it knows no messages.
      expect(bytes.length % 64).toBe(0);
      for (let offset = 0; offset < bytes.length; offset += 64)
        await find(id).transferOut(endpoint, bytes.subarray(offset, offset + 64));
    },
  };
  return { host, native };
}

it('carries whole messages to a device that is plugged in, also after it was away', async () => {
  const { host, native } = createPhone();
  const device = host.attach(createDevice({ model: 'QB20' }));
  const transport = new TestUsbTransport({ usbInterface: new PhoneUsbHost(native) });
  transport.handleDescriptorsChange(await unwrap(transport.enumerate()));
  transport.listen();
  const ping = async () => {
    const session = await acquireFirst(transport);
    const data = { message: 'x'.repeat(300) };
    const { message } = await unwrap(transport.call({ session, name: 'Ping', data }));
    // Listing the devices leaves the open one open.
    await transport.enumerate();
    expect(await transport.release({ session })).toMatchObject({ success: true });
    return message;
  };
  expect(await ping()).toEqual({ message: 'x'.repeat(300) });
  device.unplug();
  await vi.waitFor(() => expect(transport.descriptors).toEqual([]));
  device.plugIn();
  expect(await ping()).toEqual({ message: 'x'.repeat(300) });
  transport.stop();
  device.unplug();
});

it('goes on with a device that its user allows a second time', async () => {
  const { host, native } = createPhone();
  const device = host.attach(createDevice({ model: 'QB20' }));
  const transport = new TestUsbTransport({ usbInterface: new PhoneUsbHost(native) });
  transport.handleDescriptorsChange(await unwrap(transport.enumerate()));
  transport.listen();
  const session = await acquireFirst(transport);
  // The phone reports each permission as it reports a device that was plugged in.
  for (const handle of host.handles.values()) host.onconnect?.({ device: handle });
  await resolveAfter(10);
  const answer = await transport.call({ session, name: 'Ping', data: { message: 'x' } });
  expect(answer).toMatchObject({ success: true });
  transport.stop();
  device.unplug();
});
