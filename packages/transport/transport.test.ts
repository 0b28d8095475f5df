import { createDevice, type SimulatedDevice, TEST_MNEMONIC } from '@velto-simulators/device';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { type KhpState, TRANSPORT, TRANSPORT_ERROR, v2 } from '.';
import { SessionsBackground } from './sessions';
import {
  acquireFirst,
  createKhpDriver,
  SimulatedUsbHost,
  TestUsbTransport,
  unwrap,
} from './testing';

const devices: SimulatedDevice[] = [];
const transports: TestUsbTransport[] = [];
afterEach(() => {
  for (const transport of transports.splice(0)) transport.stop();
  for (const device of devices.splice(0)) device.unplug();
});

function plugIn(...options: Parameters<typeof createDevice>) {
  const device = createDevice({ mnemonic: TEST_MNEMONIC, ...options[0] });
  const host = new SimulatedUsbHost();
  host.attach(device);
  devices.push(device);
  const connect = (sessionsBackground?: SessionsBackground) => {
    const transport = new TestUsbTransport({ usbInterface: host, sessionsBackground });
    transports.push(transport);
    return transport;
  };
  return { device, host, connect, transport: connect() };
}

const settle = (milliseconds = 0) => new Promise((resolve) => setTimeout(resolve, milliseconds));

describe('a device on USB', () => {
  it('answers over protocol v1', async () => {
    const { transport, host } = plugIn({ model: 'QB20', label: 'Mine' });
    const session = await acquireFirst(transport);
    const { type, message } = await unwrap(
      transport.call({ session, name: 'Initialize', data: {} }),
    );
    expect([type, message.label, message.internal_model]).toEqual(['Features', 'Mine', 'QB20']);
    // Whole messages: the phone's side cuts them.
    const [handle] = host.handles.values();
    const data = { message: 'x'.repeat(192) };
    await transport.call({ session, name: 'Ping', data });
    expect(handle?.written.at(-1)).toHaveLength(8 + 3 + 192);
  });

  it('keeps the answer to an aborted call from the next one', async () => {
    const { device, transport } = plugIn({ model: 'QB20' });
    const session = await acquireFirst(transport);
    const controller = new AbortController();
    device.willWait();
    const data = { message: 'late', button_protection: true };
    await transport.call({ session, name: 'Ping', data });
    const { signal } = controller;
    const aborted = transport.call({ session, name: 'ButtonAck', data: {}, signal });
    await settle();
    controller.abort();
    expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    device.pressYes();
    await settle();
    const next = await transport.call({ session, name: 'GetNonce', data: {} });
    expect(next).toMatchObject({ payload: { type: 'Nonce' } });
  });

  it('ends an aborted call although the device never falls silent', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const { device, host, transport } = plugIn({ model: 'QB20' });
    const session = await acquireFirst(transport);
    device.willWait();
    const data = { message: 'late', button_protection: true };
    await transport.call({ session, name: 'Ping', data });
    const controller = new AbortController();
    const { signal } = controller;
    const aborted = transport.call({ session, name: 'ButtonAck', data: {}, signal });
    await settle();
    const [handle] = host.handles.values();
    vi.spyOn(handle!, 'transferIn').mockImplementation(async () => {
      vi.setSystemTime(Date.now() + 10);
      await settle();
      return { status: 'ok', data: new DataView(new ArrayBuffer(64)) };
    });
    controller.abort();
    expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    vi.useRealTimers();
  });

  it('is free for the next one after an aborted or failed opening', async () => {
    const { host, transport } = plugIn({ model: 'QB20' });
    const [handle] = await host.getDevices();
    const [descriptor] = await unwrap(transport.enumerate());
    if (!handle || !descriptor) throw new Error('no device');
    const input = { path: descriptor.path, previous: null };
    const open = vi.spyOn(handle, 'open').mockRejectedValue(new Error('Access denied'));
    expect(await transport.acquire({ input })).toMatchObject({ success: false });
    open.mockImplementation(async () => {
      await settle(20);
      handle.opened = true;
    });
    const controller = new AbortController();
    const aborted = transport.acquire({ input, signal: controller.signal });
    await settle(5);
    controller.abort();
    expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    await settle(30);
    expect(await unwrap(transport.enumerate())).toMatchObject([{ session: null }]);
    expect(await transport.acquire({ input })).toMatchObject({ success: true });
  });

  it('is found again by a transport that was stopped', async () => {
    const { device, transport } = plugIn({ model: 'QB20' });
    const seen: string[] = [];
    transport.on(TRANSPORT.DEVICE_CONNECTED, ({ path }) => seen.push(path));
    transport.on(TRANSPORT.STOPPED, () => seen.push('stopped'));
    transport.listen();
    transport.stop();
    device.unplug();
    await unwrap(transport.init());
    expect(transport.listen()).toMatchObject({ success: true });
    device.plugIn();
    await vi.waitFor(() => expect(seen).toEqual(['stopped', '1']));
  });

  it('tells its holder when somebody else takes it over', async () => {
    const { connect } = plugIn({ model: 'QB20' });
    const background = new SessionsBackground();
    const [first, second] = [connect(background), connect(background)];
    const session = await acquireFirst(first);
    const { path } = first.descriptors[0] ?? (await unwrap(first.enumerate()))[0]!;
    first.handleDescriptorsChange(await unwrap(first.enumerate()));
    first.listen();
    const events: string[] = [];
    first.deviceEvents.on(path, (event) => events.push(event.type));

    const next = await acquireFirst(second);
    expect(events).toEqual([TRANSPORT.DEVICE_REQUEST_RELEASE, TRANSPORT.DEVICE_SESSION_CHANGED]);
    expect(first.getDescriptor(path)).toMatchObject({ session: next, sessionOwner: second.id });
    expect(await first.call({ session, name: 'GetFeatures', data: {} })).toEqual({
      success: false,
      error: { code: 'device disconnected during action' },
    });
    expect(await second.call({ session: next, name: 'GetFeatures', data: {} })).toMatchObject({
      payload: { type: 'Features' },
    });
  });

  it('can be unplugged in the middle of a call, and come back', async () => {
    const { device, transport } = plugIn({ model: 'QB20' });
    transport.handleDescriptorsChange(await unwrap(transport.enumerate()));
    transport.listen();
    const seen: string[] = [];
    const { path } = transport.descriptors[0]!;
    transport.deviceEvents.on(path, ({ type }) => seen.push(type));
    transport.on(TRANSPORT.DEVICE_CONNECTED, (descriptor) => seen.push(`new ${descriptor.path}`));

    const session = await acquireFirst(transport);
    device.willWait();
    await transport.call({ session, name: 'WipeDevice', data: {} });
    const answer = transport.call({ session, name: 'ButtonAck', data: {} });
    await settle();
    device.unplug();
    expect(await answer).toEqual({
      success: false,
      error: { code: 'device disconnected during action' },
    });
    device.plugIn();
    await settle();
    expect(seen).toEqual([
      TRANSPORT.DEVICE_SESSION_CHANGED,
      TRANSPORT.DEVICE_DISCONNECTED,
      `new ${Number(path) + 1}`,
    ]);
    const again = await acquireFirst(transport);
    expect(await transport.call({ session: again, name: 'GetFeatures', data: {} })).toMatchObject({
      success: true,
    });
  });
});

const getAddress = {
  address_n: [0x80000054, 0x80000000, 0x80000000, 0, 0],
  script_type: 'SPENDWITNESS',
  show_display: true,
};

describe('a device that speaks KHP', () => {
  async function pair(options: Parameters<typeof createDevice>[0] = {}) {
    const plugged = plugIn({ model: 'QF30', ...options });
    const session = await acquireFirst(plugged.transport);
    const driver = createKhpDriver({ transport: plugged.transport, session });
    await driver.shakeHands();
    const credential = await driver.pair(plugged.device);
    await driver.call('KhpCreateNewSession', { passphrase: '' });
    return { ...plugged, ...driver, session, credential };
  }

  it('is paired by its code, and knows the host next time', async () => {
    const { transport, session, credential, call } = await pair();
    expect(await call('GetFeatures')).toMatchObject({ internal_model: 'QF30' });
    const next = createKhpDriver({ transport, session });
    await next.shakeHands([credential]);
    expect(next.khpState.isPaired).toBe(true);
    const other = createKhpDriver({ transport, session });
    await other.shakeHands();
    expect(other.khpState.isPaired).toBe(false);
  });

  it('pairs with nobody who sits between two handshakes', async () => {
    const { device, transport } = plugIn({ model: 'QF30' });
    const { shakeHands, pair, khpState } = createKhpDriver({
      transport,
      session: await acquireFirst(transport),
    });
    await shakeHands();
    // The host's handshake with the one in between is another than the device's with them.
    khpState.updateHandshakeCredentials({ handshakeHash: new Uint8Array(32) });
    await expect(pair(device)).rejects.toThrow('Failure_');
  });

  it('tells by its error texts what it refuses', async () => {
    const { device, transport } = plugIn({ model: 'QF30', pin: '1234' });
    const session = await acquireFirst(transport);
    const { call } = createKhpDriver({ transport, session });
    device.lock();
    await call('KhpCreateChannelRequest');
    await expect(call('KhpHandshakeInitRequest')).rejects.toThrow('KhpDeviceLocked');
  });

  const faults = (['lose', 'repeat', 'corrupt'] as const).flatMap((fault) =>
    (['toDevice', 'toHost'] as const).flatMap((direction) =>
      [0, 1, 2, 3].map((frame) => ({ fault, direction, frame })),
    ),
  );
  it.each(faults)(
    'gives one answer when the cable does: $fault $direction $frame',
    async (fault) => {
      const { device, host, call, khpState } = await pair();
      const [handle] = host.handles.values();
      const asked = device.asked.length;
      const before = khpState.sendNonce;
      handle!.written.length = 0;
      vi.useFakeTimers();
      try {
        device.willDisturb(fault);
        let isOver = false;
        const calling = call('GetAddress', getAddress).finally(() => {
          isOver = true;
        });
        calling.catch(() => {});
        while (!isOver) await vi.advanceTimersByTimeAsync(500);
        expect((await calling).address).toBe('bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu');
      } finally {
        vi.useRealTimers();
      }
      expect(device.asked.length - asked).toBe(1);
      // Repetitions are the same bytes: one nonce never serves two texts.
      const frames = handle!.written.filter(([kind]) => kind === 4).map((frame) => frame.join());
      expect(new Set(frames).size).toBe(khpState.sendNonce - before);
    },
  );

  it('keeps the answer to an aborted call from the next one', async () => {
    const { device, transport, session, khpState, call } = await pair();
    const options = { session, protocol: v2, khpState };
    device.willWait();
    await transport.call({ ...options, name: 'GetAddress', data: getAddress });
    const controller = new AbortController();
    const { signal } = controller;
    const aborted = transport.call({ ...options, name: 'ButtonAck', data: {}, signal });
    await settle(5);
    controller.abort();
    expect(await aborted).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL },
    });
    device.pressYes();
    await settle(5);
    expect(await call('GetFeatures')).toMatchObject({ internal_model: 'QF30' });
    expect(await call('GetNonce')).toHaveProperty('nonce');
  });

  it('lets a Cancel pass while a call waits for the user', async () => {
    const { device, transport, session, khpState } = await pair();
    const options = { session, protocol: v2, khpState: khpState as KhpState };
    device.willWait();
    await transport.call({ ...options, name: 'GetAddress', data: getAddress });
    const waiting = transport.call({ ...options, name: 'ButtonAck', data: {} });
    await settle(5);
    khpState.sync('send', 'Cancel');
    expect(await transport.send({ ...options, name: 'Cancel', data: {} })).toMatchObject({
      success: true,
    });
    expect(await waiting).toMatchObject({
      payload: { type: 'Failure', message: { code: 'Failure_ActionCancelled' } },
    });
  });
});
