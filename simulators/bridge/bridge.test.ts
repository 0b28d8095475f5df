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
