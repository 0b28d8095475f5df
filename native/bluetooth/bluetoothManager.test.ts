import { GATT } from '@korvel/messages';
import { BLE_ERROR } from '@velto-simulators/bluetooth';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createPhone } from './testing';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('tells of a device when it comes, changes or goes, and of nothing in between', async () => {
  const { device, devices, manager } = createPhone({ unitColor: 3 });
  const seen: (boolean | undefined)[][] = [];
  manager.on('nearbyDevicesChange', (nearby) =>
    seen.push(nearby.map(({ manufacturerData }) => manufacturerData.filterPolicy?.pairing)),
  );
  manager.startDeviceScan();
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual([[true]]);
  expect(manager.nearbyDevices).toMatchObject([
    { name: 'Zenta 7', manufacturerData: { deviceModel: 'QF30', deviceColor: 3 } },
  ]);
  device.isOpenForPairing = false;
  await vi.advanceTimersByTimeAsync(100);
  expect(seen).toEqual([[true], [false]]);

  devices.pop();
  await vi.advanceTimersByTimeAsync(2900);
  expect(manager.nearbyDevices).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1000);
  expect(seen).toEqual([[true], [false], []]);
  manager.stopDeviceScan();
});

it('keeps a connected device in the list, however long it is silent', async () => {
  const { devices, manager, connect } = createPhone();
  manager.startDeviceScan();
  await vi.advanceTimersByTimeAsync(100);
  await connect();
  devices.pop();
  await vi.advanceTimersByTimeAsync(10_000);
  manager.stopDeviceScan();
  expect(manager.nearbyDevices).toMatchObject([{ connectionStatus: { type: 'connected' } }]);
});

it('reports why it can not scan', async () => {
  const { central, manager } = createPhone();
  const onError = vi.fn();
  central.switchRadio(false);
  manager.startDeviceScan(onError);
  await vi.advanceTimersByTimeAsync(0);
  expect(onError).toHaveBeenCalledWith(
    expect.objectContaining({ errorCode: BLE_ERROR.poweredOff }),
  );
  expect(vi.getTimerCount()).toBe(0);
});

type Phone = ReturnType<typeof createPhone>;

describe('connecting', () => {
  it.each<[string, string[], ((phone: Phone) => void)?, number?]>([
    ['a device that knows the phone', ['connecting', 'connected'], undefined, 100],
    ['one that asks its user for long', ['connecting', 'pairing', 'connected'], undefined, 600],
    [
      'one that refuses large packets',
      ['connecting', 'connected'],
      ({ central }) => central.willFail('connectToDevice', { errorCode: BLE_ERROR.mtuRefused }),
    ],
  ])('succeeds: %s', async (_, expected, prepare, pairingTakes) => {
    const phone = createPhone({ pairingTakes });
    prepare?.(phone);
    const connected = phone.connect();
    await vi.advanceTimersByTimeAsync(1000);
    expect(await connected).toMatchObject({ id: phone.deviceId });
    expect(phone.statuses).toEqual(expected);
  });

  it.each<[string, string, string, (phone: Phone) => void]>([
    [
      'without a device',
      'connection-error',
      'Bluetooth error 3',
      ({ devices }) => void devices.pop(),
    ],
    [
      'refused twice',
      'connection-error',
      'Bluetooth error 200',
      ({ central }) => {
        central.willFail('connectToDevice', { errorCode: BLE_ERROR.mtuRefused });
        central.willFail('connectToDevice');
      },
    ],
    [
      'forgotten by the device',
      'pairing-error',
      'Peer removed pairing information',
      ({ central, deviceId }) => void central.pairings.add(deviceId),
    ],
    [
      'without a characteristic',
      'connection-error',
      'Push characteristic not found.',
      ({ central }) => void central.missing.add(GATT.PUSH).add(GATT.BATTERY_LEVEL),
    ],
    [
      'not let in',
      'pairing-canceled',
      'Authentication failed',
      ({ device }) => {
        device.isOpenForPairing = false;
      },
    ],
    [
      'lost right after the proof',
      'disconnected',
      /disconnected$/.source,
      ({ central }) => central.willLoseLinkAfter('writeCharacteristicWithResponseForDevice'),
    ],
  ])('fails, says so and leaves no link open: %s', async (_, status, message, prepare) => {
    const phone = createPhone();
    phone.manager.startDeviceScan();
    await vi.advanceTimersByTimeAsync(100);
    prepare(phone);
    const failed = expect(phone.connect()).rejects.toThrow(new RegExp(message));
    await vi.advanceTimersByTimeAsync(100);
    await failed;
    phone.manager.stopDeviceScan();
    expect(phone.statuses).toEqual(['connecting', status]);
    expect(await phone.central.isDeviceConnected(phone.deviceId)).toBe(false);
    expect(phone.manager.connectedDevices.size).toBe(0);
    // Only what may work at a second attempt stays in the list.
    const left = phone.manager.nearbyDevices.map(({ connectionStatus }) => connectionStatus.type);
    expect(left).toEqual(status === 'connection-error' ? [status] : []);
  });

  it('ends when the device is sent away, also while it still asks its user', async () => {
    const { deviceId, manager, connect, statuses } = createPhone({ pairingTakes: 100 });
    const failed = expect(connect()).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(50);
    await manager.disconnectDevice(deviceId);
    await vi.advanceTimersByTimeAsync(100);
    await failed;

    const connected = connect();
    await vi.advanceTimersByTimeAsync(200);
    await connected;
    await manager.disconnectDevice(deviceId);
    expect(manager.connectedDevices.size).toBe(0);
    expect(statuses).toEqual([
      ...['connecting', 'pairing-canceled'],
      ...['connecting', 'connected', 'disconnected'],
    ]);
  });

  it('makes one link for all who ask', async () => {
    const { central, connect, statuses } = createPhone();
    const open = vi.spyOn(central, 'connectToDevice');
    const [one, other] = await Promise.all([connect(), connect()]);
    expect([other, await connect()]).toEqual([one, one]);
    expect(open).toHaveBeenCalledTimes(1);
    expect(statuses).toEqual(['connecting', 'connected']);
  });
});
