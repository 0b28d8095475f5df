import { settings } from '@korvel/settings';
import { createBridge } from '@velto-simulators/bridge';
import { createDevice, type SimulatedDevice } from '@velto-simulators/device';
import {
  answerJson,
  type Loopback,
  readBody,
  type Simulator,
  startLoopback,
} from '@velto-simulators/loopback';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { BridgeTransport, KhpState, TRANSPORT, TRANSPORT_ERROR, v2 } from '..';
import type { PathPublic, Session } from '../descriptors';
import { acquireFirst, createKhpDriver, unwrap } from '../testing';
import { createProtocolMessage } from './protocolMessage';

const open: Loopback[] = [];
const devices: SimulatedDevice[] = [];
const transports: BridgeTransport[] = [];
afterEach(async () => {
  for (const transport of transports.splice(0)) transport.stop();
  for (const device of devices.splice(0)) device.unplug();
  for (const loopback of open.splice(0)) await loopback.close();
});

async function serve(daemon: Simulator) {
  const asked: string[] = [];
  const loopback = await startLoopback();
  open.push(loopback);
  loopback.mount('', {
    ...daemon,
    http: (request, response) => {
      asked.push(request.path);
      return daemon.http?.(request, response);
    },
  });
  const connect = () => {
    const transport = new BridgeTransport({ port: Number(new URL(loopback.url).port) });
    transports.push(transport);
    return transport;
  };
  return { asked, connect, transport: connect() };
}

async function plugIn(model: 'QB20' | 'QF30', version?: string, pin: string | null = null) {
  const device = createDevice({ model, pin });
  devices.push(device);
  const bridge = createBridge({ devices: [device], origins: [settings.bridgeOrigin], version });
  const served = await serve(bridge);
  device.plugIn();
  await unwrap(served.transport.init());
  return { ...served, device };
}

const settle = (milliseconds = 20) => new Promise((resolve) => setTimeout(resolve, milliseconds));

describe('a device behind the daemon', () => {
  it('is known by what changes about it', async () => {
    const { device, transport, connect } = await plugIn('QB20');
    const seen: string[] = [];
    transport.on(TRANSPORT.DEVICE_CONNECTED, ({ path }) => {
      seen.push(`connected ${path}`);
      transport.deviceEvents.on(path, ({ type }) => seen.push(type));
    });
    transport.listen();
    expect(transport.listen()).toMatchObject({ success: false });
    const untilSeen = (...events: string[]) => vi.waitFor(() => expect(seen).toEqual(events));
    const events = ['connected 1'];
    await untilSeen(...events);
    const session = await acquireFirst(transport);
    await untilSeen(...events, TRANSPORT.DEVICE_SESSION_CHANGED);
    await acquireFirst(connect());
    events.push(TRANSPORT.DEVICE_SESSION_CHANGED, TRANSPORT.DEVICE_SESSION_CHANGED);
    await untilSeen(...events);
    const call = await transport.call({ session, name: 'GetFeatures', data: {} });
    expect(call).toMatchObject({ error: { code: 'session not found' } });
    device.unplug();
    await untilSeen(...events, TRANSPORT.DEVICE_DISCONNECTED);
  });

  it('is given back by who no longer wants it', async () => {
    const { transport, connect } = await plugIn('QB20');
    const [descriptor] = await unwrap(transport.enumerate());
    const input = { path: descriptor?.path as PathPublic, previous: null };
    const controller = new AbortController();
    const aborted = transport.acquire({ input, signal: controller.signal });
    controller.abort();
    expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
    await settle(50);
    expect(await connect().acquire({ input })).toMatchObject({ success: true });
  });

  it.each([
    ['QB20', '3.2.1', 1],
    ['QB20', '3.2.0', 0],
    ['QF30', '3.2.1', 1],
  ] as const)(
    'leaves nothing of an aborted call behind: %s, daemon %s',
    async (model, version, aborts) => {
      const { asked, device, transport } = await plugIn(model, version);
      const session = await acquireFirst(transport);
      const isKhp = model === 'QF30';
      const driver = createKhpDriver({ transport, session });
      if (isKhp) {
        await driver.shakeHands();
        await driver.pair(device);
      }
      const protocol = isKhp ? v2 : undefined;
      const options = { session, protocol, khpState: isKhp ? driver.khpState : undefined };
      const controller = new AbortController();
      device.willWait();
      const ping = { message: 'late', button_protection: true };
      const asks = await transport.call({ ...options, name: 'Ping', data: ping });
      expect(asks).toMatchObject({ payload: { type: 'ButtonRequest' } });
      const { signal } = controller;
      const aborted = transport.call({ ...options, name: 'ButtonAck', data: {}, signal });
      await settle();
      controller.abort();
      expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
      if (isKhp) device.pressYes();
      await settle();
      for (const name of ['GetFeatures', 'GetNonce', 'GetFeatures'])
        expect(await transport.call({ ...options, name, data: {} })).toMatchObject({
          payload: { type: name.slice(3) },
        });
      const isForCall = (path: string) => path.startsWith('/abort');
      expect(asked.filter(isForCall).length > 0).toBe(aborts > 0);
    },
  );
});

it('tells what a device refuses', async () => {
  const { transport } = await plugIn('QF30', undefined, '1234');
  const { call } = createKhpDriver({ transport, session: await acquireFirst(transport) });
  await call('KhpCreateChannelRequest');
  await expect(call('KhpHandshakeInitRequest')).rejects.toThrow('KhpDeviceLocked');
});

describe('a daemon that answers something else', () => {
  const path = '1' as PathPublic;
  const answer = (value: unknown) =>
    serve({
      http: async (request, response) => {
        await readBody(request);
        answerJson(response, value);
      },
    });

  it.each([
    ['no data', { protocol: 'v1', data: '' }],
    ['a prefix', { protocol: 'v1', data: '0x00' }],
    ['no hex', { protocol: 'v1', data: 'xy' }],
    ['another protocol', { protocol: 'v3', data: '00' }],
    ['a text', 'hello'],
  ])('is not believed a message with %s', async (_, value) => {
    const { transport } = await answer(value);
    const call = { session: '1' as Session, name: 'GetFeatures', data: {} };
    expect(await transport.call(call)).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.WRONG_RESULT_TYPE },
    });
  });

  it('may answer a sent message with nothing, and a cut-off one is malformed', async () => {
    const { transport } = await answer({ protocol: 'v1' });
    const message = { session: '1' as Session, name: 'Cancel', data: {} };
    expect(await transport.send(message)).toMatchObject({ success: true });
    const cut = await answer({ protocol: 'v1', data: '4b56000300000009' });
    expect(await cut.transport.call(message)).toMatchObject({
      error: { code: TRANSPORT_ERROR.PROTOCOL_MALFORMED },
    });
  });

  it('is not believed a list with a numeric session, and fills in the kind of link', async () => {
    const device = { path, session: null, id: null, type: 3, model: 2, extra: true };
    const wrong = await answer([device, { ...device, session: 4 }]);
    expect(await wrong.transport.enumerate()).toMatchObject({
      error: { code: TRANSPORT_ERROR.WRONG_RESULT_TYPE },
    });
    const { transport } = await answer([device]);
    const [known] = await unwrap(transport.enumerate());
    expect(known).toMatchObject({ apiType: 'usb', path });
    expect(known).not.toHaveProperty('extra');
  });
});

it('takes no device for another when the daemon counts them anew', async () => {
  const list = ['first', 'second'].map((id, index) => ({
    path: `${index + 1}`,
    session: null,
    id,
  }));
  const transport = new BridgeTransport();
  transport.handleDescriptorsChange(list as never);
  const seen: string[] = [];
  for (const { path, id } of list)
    transport.deviceEvents.on(path, ({ type }) => seen.push(`${id} ${type}`));
  transport.on(TRANSPORT.DEVICE_CONNECTED, ({ path, id }) => seen.push(`${id} at ${path}`));
  transport.handleDescriptorsChange([{ ...list[1], path: '1' }] as never);
  expect(seen).toEqual([
    `first ${TRANSPORT.DEVICE_DISCONNECTED}`,
    `second ${TRANSPORT.DEVICE_DISCONNECTED}`,
    'second at 1',
  ]);
});

it('lets a missing daemon rest between two questions', async () => {
  const transport = new BridgeTransport({ port: 9 });
  const errors: string[] = [];
  transport.on(TRANSPORT.ERROR, (code) => errors.push(code));
  transport.listen();
  await settle(1200);
  transport.stop();
  expect(errors).toEqual([TRANSPORT_ERROR.HTTP_ERROR, TRANSPORT_ERROR.HTTP_ERROR]);
});

it('writes messages for the daemon', () => {
  expect(createProtocolMessage(Uint8Array.of(1, 2, 3), 'v1')).toBe(
    '{"protocol":"v1","data":"010203"}',
  );
  const { khpState } = JSON.parse(createProtocolMessage('', v2, new KhpState().toBridgeState()));
  expect(khpState).toMatchObject({ channel: 'ffff', recvBit: 0, recentMessage: '' });
});
