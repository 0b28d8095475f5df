import { createDevice, type DeviceOptions, type SimulatedDevice } from '@velto-simulators/device';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { afterEach, expect, it } from 'vitest';
import { createBridge } from '.';
import { BridgeHost } from './testing';

const ORIGIN = 'https://app.velto.example';
const PATH = [84, 0, 0].map((index) => index + 0x80000000).concat(0, 0);
const ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

let loopback: Loopback;
afterEach(() => loopback.close());

async function start(...options: DeviceOptions[]) {
  loopback = await startLoopback();
  const devices = options.map(createDevice);
  loopback.mount('/bridge', createBridge({ devices, origins: [ORIGIN] }));
  for (const device of devices) device.plugIn();
  const connect = (headers?: Record<string, string>) =>
    new BridgeHost(`${loopback.url}/bridge`, headers);
  return { devices: devices as [SimulatedDevice, ...SimulatedDevice[]], connect };
}

const getAddress = (host: BridgeHost) =>
  host.call('GetAddress', { address_n: PATH, script_type: 'SPENDWITNESS', show_display: true });

it('reaches a device over protocol v1, with PIN and passphrase on the way', async () => {
  const { devices, connect } = await start({ pin: '1234', hasPassphrase: true, label: 'Savings' });
  const [device] = devices;
  const host = connect();
  const [descriptor] = await host.enumerate();
  await host.acquire(descriptor!);
  const features = await host.call('Initialize');
  expect(features.message).toMatchObject({ label: 'Savings', unlocked: false, initialized: true });

  device.willEnterPin('0000', '1234');
  expect((await getAddress(host)).type).toBe('PassphraseRequest');
  expect((await host.call('PassphraseAck', { passphrase: '' })).message.address).toBe(ADDRESS);
  expect(device.asked).toEqual(['pin', 'pin', 'show_address']);
  expect(device.shown.at(-1)).toMatchObject({
    title: 'Receive address',
    lines: [{ text: ADDRESS }],
  });
});

it('lists devices, and tells of changes as they come', async () => {
  const { devices, connect } = await start({ model: 'QB20' }, { model: 'QF30' });
  const host = connect();
  const list = await host.enumerate();
  expect(list.map(({ model, session }) => [model, session])).toEqual([
    [2, null],
    [6, null],
  ]);
  const changed = host.post<unknown[]>('/listen', list);
  devices[1]?.unplug();
  expect(await changed).toHaveLength(1);
  devices[1]?.plugIn();
  expect((await host.enumerate()).map(({ path }) => path)).toEqual(['1', '3']);
});

it('gives a device to one host at a time', async () => {
  const { connect } = await start({});
  const [first, second] = [connect(), connect()];
  const [free] = await first.enumerate();
  await first.acquire(free!);
  await expect(second.acquire(free!)).rejects.toThrow('wrong previous session');
  const [held] = await second.enumerate();
  await second.acquire(held!, 'somebody else');
  await expect(first.call('GetFeatures')).rejects.toThrow('session not found');
  expect((await second.call('GetFeatures')).type).toBe('Features');
});

it('says when the cable is pulled in the middle, and serves the next call', async () => {
  const { devices, connect } = await start({});
  const host = connect();
  await host.acquire((await host.enumerate())[0]!);
  devices[0].willWait();
  const pending = host.call('Ping', { button_protection: true });
  pending.catch(() => {});
  while (!devices[0].asked.length) await new Promise((resolve) => setTimeout(resolve, 5));
  devices[0].unplug();
  await expect(pending).rejects.toThrow('device disconnected during action');
  devices[0].plugIn();
  await host.acquire((await host.enumerate())[0]!);
  expect((await host.call('GetFeatures')).type).toBe('Features');
});

it('leaves nothing of a call that was given up', async () => {
  const { devices, connect } = await start({});
  const host = connect();
  await host.acquire((await host.enumerate())[0]!);
  for (const message of [{ button_protection: true }, { message: 'late' }]) {
    devices[0].willWait();
    let isOver = false;
    const end = () => {
      isOver = true;
    };
    host.call('Ping', message).then(end, end);
    await new Promise((resolve) => setTimeout(resolve, message.message ? 0 : 50));
    // On a busy machine this may come before the call.
    while (!isOver) await host.post(`/abort/${host.session}`);
    expect((await host.call('GetFeatures')).type).toBe('Features');
    expect(devices[0].screen.kind).toBe('home');
  }
});

it.each(['QB20', 'QF30'] as const)(
  'serves the next page when one was closed in mid-call: %s',
  async (model) => {
    const { devices, connect } = await start({ model });
    const open = async () => {
      const host = connect();
      await host.acquire((await host.enumerate())[0]!);
      if (model === 'QB20') return host;
      await host.openKhp();
      await host.pair(() => devices[0].pairingCode!);
      await host.endPairing();
      return host;
    };
    const closed = await open();
    devices[0].willWait();
    closed.call('Ping', { button_protection: true }).catch(() => {});
    while (devices[0].screen.kind !== 'confirm') await new Promise((go) => setTimeout(go, 5));
    const next = await open();
    expect((await next.call(model === 'QB20' ? 'Initialize' : 'GetFeatures')).type).toBe(
      'Features',
    );
    expect(devices[0].screen.kind).toBe('home');
  },
);

it('refuses pages that are not on its list', async () => {
  const { connect } = await start({});
  const ask = (origin: string) =>
    fetch(`${loopback.url}/bridge/enumerate`, { method: 'POST', headers: { origin } });
  expect((await ask('https://elsewhere.example')).status).toBe(403);
  const allowed = await ask(ORIGIN);
  expect(allowed.headers.get('access-control-allow-origin')).toBe(ORIGIN);
  expect(await connect().enumerate()).toHaveLength(1);
});

it.each(
  (['toDevice', 'toHost'] as const).flatMap((direction) =>
    (['lose', 'repeat', 'corrupt'] as const).flatMap((fault) =>
      [0, 1, 2, 3].map((frame) => ({ direction, fault, frame })),
    ),
  ),
)('a link may $fault frame $frame $direction: same answer, one question', async (disturbance) => {
  const { devices, connect } = await start({ model: 'QF30' });
  const host = connect();
  await host.acquire((await host.enumerate())[0]!);
  await host.openKhp();
  await host.pair(() => devices[0].pairingCode!);
  await host.endPairing();
  await host.call('KhpCreateNewSession', { passphrase: '' });
  devices[0].willDisturb(disturbance);
  expect((await getAddress(host)).message.address).toBe(ADDRESS);
  expect(devices[0].asked.filter((name) => name === 'show_address')).toHaveLength(1);
  expect((await host.call('GetFeatures')).type).toBe('Features');
});

it('reaches a device over KHP: pairing once, then by credential', async () => {
  const { devices, connect } = await start({ model: 'QF30', pin: '1234', hasPassphrase: true });
  const [device] = devices;
  const host = connect();
  await host.acquire((await host.enumerate())[0]!);
  const answer = await host.exchange('Cancel');
  expect(answer.message.code).toBe('Failure_InvalidProtocol');

  await expect(host.openKhp()).rejects.toThrow('KhpDeviceLocked');
  expect(await host.openKhp([], { unlock: true })).toBe(false);
  const credential = await host.pair(() => device.pairingCode!);
  await host.endPairing();
  expect((await host.call('GetFeatures')).message.internal_model).toBe('QF30');
  expect((await getAddress(host)).message.code).toBe('Failure_InvalidSession');
  await host.call('KhpCreateNewSession', { passphrase: '', derive_cardano: false });
  expect((await getAddress(host)).message.address).toBe(ADDRESS);

  device.unplug();
  device.plugIn();
  await host.acquire((await host.enumerate())[0]!);
  expect(await host.openKhp([credential])).toBe(true);
  expect((await host.call('KhpEndRequest')).message.code).toBe('Failure_UnexpectedMessage');
  await host.requestCredential();
  await host.endPairing();
  expect(device.asked.at(-1)).toBe('khp_connection_request');
  expect((await host.call('GetFeatures')).type).toBe('Features');
});
