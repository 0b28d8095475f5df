import { TRANSPORT, TRANSPORT_ERROR, v2 } from '@korvel/transport';
import { acquireFirst, createKhpDriver, unwrap } from '@korvel/transport/testing';
import { bytesToHex, createAbortController, hexToBytes, resolveAfter } from '@korvel/utils';
import { base64 } from '@scure/base';
import { afterEach, expect, it, vi } from 'vitest';
import { NativeBluetoothTransport } from './nativeBluetoothTransport';
import { createPhone } from './testing';

const stops: (() => void)[] = [];
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
});

async function createConnectedPhone(options?: Parameters<typeof createPhone>[0]) {
  const phone = createPhone(options);
  const { central, device, logger, manager } = phone;
  const transport = new NativeBluetoothTransport({ manager, logger });
  stops.push(() => {
    transport.stop();
    central.disconnectAll();
  });
  transport.listen();
  await phone.connect();
  const meet = async () => {
    const session = await acquireFirst(transport);
    const driver = createKhpDriver({ transport, session });
    await driver.shakeHands();
    await driver.pair(device);
    return { ...driver, session };
  };
  return { ...phone, transport, meet };
}

it('reads the features of a device, also after the link was lost in the middle', async () => {
  const { central, connect, device, deviceId, lines, meet, statuses, transport } =
    await createConnectedPhone();
  const written = vi.spyOn(central, 'writeCharacteristicWithoutResponseForDevice');
  const first = await meet();
  expect(await first.call('GetFeatures')).toMatchObject({ internal_model: 'QF30' });

  device.willUnplugAfter(300);
  await expect(first.call('GetFeatures')).rejects.toThrow(TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER);
  await vi.waitFor(() => expect(transport.descriptors).toEqual([]));
  await connect();
  expect(transport.descriptors).toMatchObject([{ id: deviceId, apiType: 'bluetooth' }]);
  const second = await meet();
  expect(await second.call('GetFeatures')).toMatchObject({ device_id: device.state.deviceId });
  expect(statuses).toEqual(['connecting', 'connected', 'disconnected', 'connecting', 'connected']);

  // Messages may hold secrets: nothing of them is in the log, however it is written.
  const log = lines.join('\n');
  expect(log).toContain(`Writing to ${deviceId}: 244 bytes`);
  for (const [, , , value] of written.mock.calls) {
    const bytes = base64.decode(value);
    for (const text of [value, bytesToHex(bytes), [...bytes].join()])
      expect(log).not.toContain(text.slice(0, 16));
  }
});

it.each([185, 23])('speaks in packets of %i bytes where no more can be had', async (largestMtu) => {
  const { meet } = await createConnectedPhone({ largestMtu });
  const { call } = await meet();
  expect(await call('GetFeatures')).toMatchObject({ internal_model: 'QF30' });
});

it('calls no write a success that failed, and stays usable', async () => {
  const { central, manager, deviceId, meet, transport } = await createConnectedPhone();
  const { call, session } = await meet();
  central.willFail('writeCharacteristicWithoutResponseForDevice', { message: 'quotes AABB' });
  const sent = await transport.send({ session, name: 'Ping', data: {} });
  expect(sent).toEqual({
    success: false,
    error: { code: TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER },
  });
  expect(await call('GetFeatures')).toMatchObject({ internal_model: 'QF30' });
  await expect(manager.write('another', new Uint8Array(1))).rejects.toThrow(
    'Device another not found for writing',
  );
  central.willFail('writeCharacteristicWithoutResponseForDevice');
  await expect(manager.write(deviceId, new Uint8Array(1))).resolves.toBeUndefined();
});

it('leaves nothing of an aborted call to the next one', async () => {
  const { device, meet, transport } = await createConnectedPhone();
  const { call, khpState, session } = await meet();
  device.willWait();
  const ask = { session, protocol: v2, khpState };
  const data = { message: 'first', button_protection: true };
  expect(await unwrap(transport.call({ ...ask, name: 'Ping', data }))).toMatchObject({
    type: 'ButtonRequest',
  });
  const { abort, signal } = createAbortController();
  const aborted = transport.call({ ...ask, name: 'ButtonAck', data: {}, signal });
  await resolveAfter(20);
  abort();
  expect(await aborted).toMatchObject({ error: { code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL } });
  // The answer comes all the same.
  device.pressYes();
  await resolveAfter(20);
  expect(await call('Ping', { message: 'second' })).toEqual({ message: 'second' });
});

it('passes on what a device tells unasked', async () => {
  const { central, device, deviceId, transport } = await createConnectedPhone();
  const heard: unknown[] = [];
  for (const event of [TRANSPORT.KORVEL_PUSH_NOTIFICATION, TRANSPORT.BATTERY_LEVEL])
    transport.on(event, ({ deviceId, data }) => heard.push([event, deviceId, bytesToHex(data)]));
  const channels = [TRANSPORT.BATTERY_LEVEL, TRANSPORT.KORVEL_PUSH_NOTIFICATION];
  expect(await unwrap(transport.subscribe({ path: deviceId, channels }))).toEqual({
    [TRANSPORT.BATTERY_LEVEL]: true,
    [TRANSPORT.KORVEL_PUSH_NOTIFICATION]: true,
  });
  central.reportBattery(device, 80);
  device.disconnectPhone();
  expect(heard).toEqual([
    ['battery-level', deviceId, '50'],
    ['korvel-push-notification', deviceId, bytesToHex(hexToBytes('010300'))],
  ]);
});
