import type { UnknownAction } from '@reduxjs/toolkit';
import type { ExtraDependencies } from '@velto-common/redux-utils';
import { describe, expect, it } from 'vitest';
import {
  type BluetoothDevice,
  type BluetoothState,
  bluetoothActions,
  filterOutOldDuplicates,
  parseManufacturerData,
  prepareBluetoothReducerCreator,
  prepareInitialState,
  selectKnownDeviceByDeviceId,
  selectNearbyDevices,
  serializeManufacturerData,
} from '.';
import { prepareSelectAllDevices } from './selectors';

const createDevice = (id: string, changes: Partial<BluetoothDevice> = {}): BluetoothDevice => ({
  id,
  name: 'Zenta 7',
  manufacturerData: parseManufacturerData([0, 1, 6]),
  lastUpdatedTimestamp: 10,
  connectionStatus: { type: 'disconnected' },
  connected: false,
  ...changes,
});

const reduce = (state: BluetoothState, ...actions: UnknownAction[]) =>
  actions.reduce(prepareBluetoothReducerCreator()({} as ExtraDependencies), state);

describe('manufacturer data', () => {
  const flags = (...set: boolean[]) => ({
    pairing: set[0],
    bond_memory_full: set[1],
    connected: set[2],
    user_disconnected: set[3],
  });
  it.each([
    [[5, 3, 6], 'QF30', 3, flags(true, false, true, false)],
    [[8, 1, 7], 'UNKNOWN', 1, flags(false, false, false, true)],
    [[255, 0, 6], 'QF30', 0, flags(true, true, true, true)],
    [[1, 2, 6, 9, 9], 'QF30', 2, flags(true, false, false, false)],
    [[], 'UNKNOWN', 0, undefined],
    [[5, 3], 'UNKNOWN', 0, undefined],
  ])('%j', (bytes, deviceModel, deviceColor, filterPolicy) => {
    const record = parseManufacturerData(bytes);
    expect(record).toEqual({ deviceModel, deviceColor, filterPolicy });
    expect(parseManufacturerData(serializeManufacturerData(record))).toEqual({
      ...record,
      filterPolicy: filterPolicy ?? flags(false, false, false, false),
    });
  });
});

it('shows a device once that has changed its address while it is open for pairing', () => {
  const manufacturerData = parseManufacturerData([1, 1, 6]);
  const at = (id: string, lastUpdatedTimestamp: number) =>
    createDevice(id, { manufacturerData, lastUpdatedTimestamp });
  const ids = (...devices: BluetoothDevice[]) =>
    filterOutOldDuplicates(devices).map(({ id }) => id);
  const paired = createDevice('paired', { lastUpdatedTimestamp: 1 });
  expect(ids(at('old', 10), paired, at('new', 20))).toEqual(['paired', 'new']);
  expect(ids(at('a', 10), at('b', 10))).toEqual(['a', 'b']);
});

it('remembers whom it was connected to, and what that device calls itself', () => {
  const device = createDevice('a');
  const connect = (type: 'connected' | 'disconnected') =>
    bluetoothActions.updateDeviceConnectionStatus({
      deviceId: 'a',
      connectionStatus: { type },
    });
  const connected = reduce(
    prepareInitialState(),
    bluetoothActions.nearbyDevicesUpdateAction({ nearbyDevices: [device] }),
    bluetoothActions.enableAutoConnect(),
    connect('connected'),
    bluetoothActions.deviceUpdateAction({ device: { ...device, deviceId: 'ID' } }),
    connect('connected'),
  );
  expect(connected.knownDevices).toMatchObject([{ id: 'a', deviceId: 'ID', connected: true }]);
  expect(connected.autoConnectPolicy).toBe('unless-wired');
  expect(selectKnownDeviceByDeviceId({ bluetooth: connected }, 'ID')?.id).toBe('a');

  const gone = reduce(
    connected,
    bluetoothActions.nearbyDevicesUpdateAction({ nearbyDevices: [] }),
    connect('disconnected'),
  );
  expect(gone.knownDevices).toMatchObject([{ connected: false, deviceId: 'ID' }]);
  const removed = reduce(gone, bluetoothActions.removeKnownDeviceAction({ id: 'a' }));
  expect(removed.knownDevices).toEqual([]);
});

it('lists all devices, those nearby with what is known now', () => {
  const select = prepareSelectAllDevices();
  const bluetooth: BluetoothState = {
    ...prepareInitialState(),
    knownDevices: [createDevice('A'), createDevice('B')],
    nearbyDevices: [createDevice('B', { name: 'new' }), createDevice('C')],
  };
  expect(select({ bluetooth }).map(({ id, name }) => id + name)).toEqual([
    'AZenta 7',
    'Bnew',
    'CZenta 7',
  ]);
  expect(selectKnownDeviceByDeviceId({ bluetooth }, '')).toBeUndefined();
  const [one, other] = [{ nearbyDevices: undefined }, { nearbyDevices: [] }].map((changes) =>
    selectNearbyDevices({ bluetooth: { ...bluetooth, ...changes } }),
  );
  expect(one).toBe(other);
});
