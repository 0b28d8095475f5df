/*
 * Checks UsbApi, and in one case UsbApiLegacy, against fake handles and a fake host, and
 * readMessageBuffer by itself. Most cases go through enumerated, which lists the handles, starts
 * recording change events and only then listens; the test then fires onconnect or ondisconnect on
 * the host, or calls the api with the shared path. A transfer stays pending until the test lets
 * bytes arrive or a reset rejects it, so the order of events is in the test's hands. Cases about
 * delays use fake timers.
 */
import { USB } from '@korvel/messages';
import { createDeferred } from '@korvel/utils';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { DEVICE_TYPE, PathInternal } from '../descriptors';
import { TRANSPORT_ERROR } from '../results';
import { readMessageBuffer } from './readMessageBuffer';
import { UsbApi } from './usbApi';
import { UsbApiLegacy } from './usbApiLegacy';
import type { UsbDevice, UsbInterface } from './usbInterface';

type Packet = Awaited<ReturnType<UsbDevice['transferIn']>>;

/** A handle that does what it is told, and pending transfers that a reset ends. */
function createHandle(overrides: Partial<UsbDevice> = {}) {
  // The latest inbound transfer. Each transferIn puts a new one here, so arrive and reset act on
  // the transfer asked for last and not on one that has ended.
  let inbound = createDeferred<Packet>();
  const written: Uint8Array[] = [];
  const handle = {
    opened: false,
    serialNumber: 'SERIAL',
    productName: 'KORVEL',
    vendorId: USB.WEBUSB_VENDOR,
    productId: USB.WEBUSB_PRODUCT,
    deviceVersionMajor: 2,
    deviceVersionMinor: 0,
    open: vi.fn(async () => {
      handle.opened = true;
    }),
    close: vi.fn(async () => {
      handle.opened = false;
    }),
    reset: vi.fn(async () => inbound.reject(new Error('Stall'))),
    selectConfiguration: vi.fn(async () => {}),
    claimInterface: vi.fn(async () => {}),
    releaseInterface: vi.fn(async () => {}),
    transferIn: vi.fn(() => {
      inbound = createDeferred();
      return inbound.promise;
    }),
    transferOut: vi.fn(async (_: number, bytes: Uint8Array) => {
      written.push(bytes);
      return { status: 'ok' };
    }),
    ...overrides,
  };
  const arrive = (...bytes: number[]) =>
    inbound.resolve({ status: 'ok', data: new DataView(Uint8Array.from(bytes).buffer) });
  // The helpers are added to handle itself, not to a copy: open and close set opened on that same
  // object, and the api has to see the change.
  return Object.assign(handle, { written, arrive });
}

function createHost(...handles: UsbDevice[]) {
  const host: UsbInterface = {
    getDevices: async () => handles,
    onconnect: null,
    ondisconnect: null,
  };
  return host;
}

/**
 * Equal to the default serial number of createHandle, since a device that shows one gets it as its
 * path.
 */
const path = PathInternal('SERIAL');
/**
 * Lets promise work that is already queued finish, for calls such as onconnect that return nothing
 * to await. It needs real timers.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
// Without this, a settle in a later test would wait for a fake timer that nobody advances.
afterEach(() => void vi.useRealTimers());

/**
 * The first listing is done before the subscription, so seen holds only what is emitted
 * afterwards, with one text of joined paths for each event.
 */
async function enumerated(...handles: UsbDevice[]) {
  const host = createHost(...handles);
  const api = new UsbApi({ usbInterface: host });
  await api.enumerate();
  const seen: string[] = [];
  api.on('transport-interface-change', (list) => seen.push(list.map((one) => one.path).join()));
  api.listen();
  return { api, host, seen, handles };
}

describe('which devices there are', () => {
  it.each([
    ['the usual api', UsbApi, null],
    ['the legacy one', UsbApiLegacy, ''],
  ])('numbers those without a serial number: %s', async (_, Api, id) => {
    const silent = () => createHandle({ serialNumber: '' });
    const api = new Api({ usbInterface: createHost(silent(), silent()) });
    expect(await api.enumerate()).toMatchObject({
      payload: [
        { path: 'bootloader1', id },
        { path: 'bootloader2', id },
      ],
    });
  });

  // Major version 2 is decided first, then the bootloader product. The HID row needs both its
  // vendor and its product id, or it would count as WebUSB.
  it.each([
    [{ deviceVersionMajor: 2 }, DEVICE_TYPE.TypeQ2],
    [{ deviceVersionMajor: 2, productId: USB.WEBUSB_BOOTLOADER_PRODUCT }, DEVICE_TYPE.TypeQ2Boot],
    [{ deviceVersionMajor: 1 }, DEVICE_TYPE.TypeQ1Webusb],
    [
      { deviceVersionMajor: 1, productId: USB.WEBUSB_BOOTLOADER_PRODUCT },
      DEVICE_TYPE.TypeQ1WebusbBoot,
    ],
    [
      { deviceVersionMajor: 1, vendorId: USB.Q1_HID_VENDOR, productId: USB.Q1_HID_PRODUCT },
      DEVICE_TYPE.TypeQ1Hid,
    ],
  ])('tells the type of %o', async (ids, type) => {
    const { api } = await enumerated(createHandle(ids));
    expect(api.devicesToDescriptors()[0]?.type).toBe(type);
  });

  it('shows a device that was plugged in again as gone, and then back', async () => {
    const { api, host, seen } = await enumerated(createHandle());
    await api.openDevice(path, {});
    const again = createHandle();
    host.onconnect?.({ device: again });
    // onconnect doesn't return its promise, and the new entry is made after several awaits.
    await settle();
    expect(seen).toEqual(['', 'SERIAL']);
    await api.write(path, new Uint8Array(64));
    // The path stayed the same while the handle behind it changed, so the write must reach the new
    // handle.
    expect(again.written).toHaveLength(1);
  });

  it('keeps an open handle when it lists them anew, and a newer one when the old one goes', async () => {
    const first = createHandle();
    const { api, host, seen } = await enumerated(first);
    await api.openDevice(path, {});
    await api.enumerate();
    expect(api.devices[0]?.device).toBe(first);
    // Another handle with the same serial number leaves, as when the disconnect of an old handle
    // comes late. The listed one must stay, and nothing is emitted. A disconnect with a serial
    // number is handled without any await, so seen can be checked at once.
    host.ondisconnect?.({ device: createHandle() });
    expect(seen).toEqual([]);
    host.ondisconnect?.({ device: first });
    expect(seen).toEqual(['']);
  });

  it('keeps a device that comes while it lists the others', async () => {
    const { api, host } = await enumerated();
    const device = createHandle();
    // The device connects while the first listing runs, and that listing still returns nothing.
    // The changed count makes enumerate ask again, and the second answer contains the device.
    host.getDevices = async () => {
      host.getDevices = async () => [device];
      host.onconnect?.({ device });
      return [];
    };
    expect(await api.enumerate()).toMatchObject({ payload: [{ path }] });
    expect(api.devices).toHaveLength(1);
  });
});

describe('opening', () => {
  it('tries six times, and says when the phone refuses', async () => {
    vi.useFakeTimers();
    const open = vi.fn(() => Promise.reject(new Error('Permission denied by user')));
    const { api } = await enumerated(createHandle({ open }));
    const opening = api.openDevice(path, {});
    // The waits between attempts are 0, 100, 200, 300 and 400 ms, 1000 in all, and the sixth
    // attempt follows the last of them.
    await vi.advanceTimersByTimeAsync(1000);
    expect(await opening).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.LIBUSB_ERROR_ACCESS },
    });
    expect(open).toHaveBeenCalledTimes(6);
  });

  it('stops at an abort', async () => {
    // Never settles, so only the abort can end the attempt. A single call shows that no retry
    // follows.
    const open = vi.fn(() => new Promise<void>(() => {}));
    const { api } = await enumerated(createHandle({ open }));
    const controller = new AbortController();
    const opening = api.openDevice(path, { signal: controller.signal });
    controller.abort();
    expect(await opening).toMatchObject({
      error: {
        code: TRANSPORT_ERROR.INTERFACE_UNABLE_TO_OPEN_DEVICE,
        message: TRANSPORT_ERROR.ABORTED_BY_SIGNAL,
      },
    });
    expect(open).toHaveBeenCalledTimes(1);
  });
});

describe('reading and writing', () => {
  it('gives one packet to all who read', async () => {
    const handle = createHandle();
    const { api } = await enumerated(handle);
    const reads = [api.read(path), api.read(path)];
    // Both reads have already reached the pending transfer, because read runs without a pause up
    // to that point.
    handle.arrive(1, 2);
    for (const read of reads)
      expect(await read).toEqual({ success: true, payload: Uint8Array.of(1, 2) });
    expect(handle.transferIn).toHaveBeenCalledTimes(1);
  });

  it('resets a device whose reader gives up', async () => {
    const handle = createHandle();
    const { api } = await enumerated(handle);
    const controller = new AbortController();
    const reading = api.read(path, { signal: controller.signal });
    await settle();
    controller.abort();
    // The reset rejects the transfer with "Stall", which alone would be reported as a
    // disconnection. The abort has to win over that text.
    expect(await reading).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    expect(handle.reset).toHaveBeenCalledTimes(1);
  });

  it('fills packets up, unless the host cuts by itself', async () => {
    const handle = createHandle();
    const { api } = await enumerated(handle);
    await api.write(path, Uint8Array.of(7));
    api.nativeWriteChunking = true;
    await api.write(path, new Uint8Array(200));
    expect(handle.written.map(({ length }) => length)).toEqual([64, 200]);
  });

  it('breaks a write that hangs', async () => {
    vi.useFakeTimers();
    const hanging = createDeferred<{ status: string }>();
    // The transfer ends only through this reset, which the watchdog calls after 1000 ms for a
    // single packet. The text is one of those that count as a disconnection.
    const reset = vi.fn(async () => hanging.reject(new Error('The device was disconnected.')));
    const { api } = await enumerated(createHandle({ transferOut: () => hanging.promise, reset }));
    const writing = api.write(path, new Uint8Array(64));
    await vi.advanceTimersByTimeAsync(1000);
    expect(await writing).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION },
    });
    expect(reset).toHaveBeenCalledTimes(1);
  });

  it('gives firmware the time it takes', async () => {
    vi.useFakeTimers();
    // One millisecond per packet: 2 ** 20 bytes are 16384 packets and take 16384 ms. The limit for
    // them is 1000 + 16383 * 10 = 164830 ms, while a flat second would end in a reset.
    const transferOut = (_: number, { length }: Uint8Array) =>
      new Promise<{ status: string }>((resolve) =>
        setTimeout(() => resolve({ status: 'ok' }), length / 64),
      );
    const handle = createHandle({ transferOut });
    const { api } = await enumerated(handle);
    api.nativeWriteChunking = true;
    const writing = api.write(path, new Uint8Array(2 ** 20));
    await vi.runAllTimersAsync();
    expect(await writing).toMatchObject({ success: true });
    expect(handle.reset).not.toHaveBeenCalled();
  });
});

describe('messages that arrive by themselves', () => {
  it('wait for their readers, in order and apart', async () => {
    const buffer = readMessageBuffer();
    buffer.onMessage('a', Uint8Array.of(1));
    buffer.onMessage('a', Uint8Array.of(2));
    expect(await buffer.read('a')).toMatchObject({ payload: Uint8Array.of(1) });
    expect(await buffer.read('a')).toMatchObject({ payload: Uint8Array.of(2) });
    const controller = new AbortController();
    const left = buffer.read('a', controller.signal);
    controller.abort();
    // Comes before the aborted read has been awaited. The message is kept only because the abort
    // removes its reader at once.
    buffer.onMessage('a', Uint8Array.of(3));
    expect(await left).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    expect(await buffer.read('a')).toMatchObject({ payload: Uint8Array.of(3) });
    const cancelled = buffer.read('b');
    // Resolves the waiting read with an error result instead of rejecting it.
    buffer.cancelRead('b');
    expect(await cancelled).toMatchObject({
      error: { code: TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER },
    });
  });
});
