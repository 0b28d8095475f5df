import { DEVICE, type DeviceMessageObject, KorvelConnect } from '@korvel/connect';
import { startConnect } from '@korvel/connect/testing';
import { deviceActions, prepareDeviceReducer, selectDevices } from '@velto-common/device';
import type { ExtraDependencies } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { clearAndUnlockDeviceAccessQueue, requestDeviceAccess } from '@velto-native/device-access';
import { getBluetoothId } from '@velto-simulators/bluetooth';
import { createDevice, type SimulatedDevice } from '@velto-simulators/device';
import { afterEach, expect, it } from 'vitest';
import { prepareBluetoothReducer } from './bluetoothSlice';
import { NativeBluetoothTransport } from './nativeBluetoothTransport';
import { createPhone } from './testing';
import { createDeviceActions } from './useBluetoothDevice';

afterEach(() => KorvelConnect.dispose());

/** What a screen would hear of it. */
function startUnpairing(selected?: DeviceMessageObject) {
  const { dispatch, getState } = createTestStore({
    reducers: {
      bluetooth: prepareBluetoothReducer({} as ExtraDependencies),
      device: prepareDeviceReducer(),
    },
  });
  if (selected) {
    dispatch(deviceActions.connectDevice({ device: selected }));
    dispatch(deviceActions.selectDevice(selectDevices(getState())[0]));
  }
  const called: string[] = [];
  const done = createDeviceActions(dispatch).unpairBluetoothDevice({
    onSuccess: () => called.push('success'),
    onCancel: () => called.push('cancel'),
  });
  return done.then(() => ({
    called,
    isLeftToUser: getState().bluetooth.isDeviceOsUnpairingRequired,
  }));
}

const pairingMethods = ['SkipPairing' as const];

async function startPhone() {
  const phone = createPhone({ pairingMethods });
  const { manager } = phone;
  const { next } = await startConnect(
    {
      transports: [new NativeBluetoothTransport({ manager })],
      khp: { pairingMethods, knownCredentials: [] },
    },
    undefined,
    KorvelConnect,
  );
  const meet = async (device: SimulatedDevice) => {
    const known = next(DEVICE.CONNECT_UNACQUIRED);
    await manager.connectDevice({ deviceId: getBluetoothId(device), timeoutMs: 50 });
    return (await known) as DeviceMessageObject;
  };
  return { ...phone, meet };
}

it.each<[string, (device: SimulatedDevice) => void, string[], boolean]>([
  ['the device agrees', () => {}, ['success'], true],
  [
    'it is gone before it can say so',
    (device) => device.willNeverAnswer('Success'),
    ['success'],
    true,
  ],
  ['its user refuses', (device) => device.willReject(), ['cancel'], false],
  [
    'it can not',
    (device) => {
      device.willReject();
      device.willFalsify('Failure', (failure) => ({ ...failure, code: 'Failure_DataError' }));
    },
    [],
    false,
  ],
])('has a device forget the phone: %s', async (_, prepare, called, isLeftToUser) => {
  const { central, device, meet } = await startPhone();
  await meet(device);
  prepare(device);
  expect(await startUnpairing()).toEqual({ called, isLeftToUser });
  central.disconnectAll();
});

it('asks the selected device, whatever else is there', async () => {
  const { central, device, devices, meet } = await startPhone();
  const other = createDevice({ model: 'QF30', pairingMethods });
  other.openForPairing();
  devices.push(other);
  const selected = await meet(device);
  await meet(other);
  expect(await startUnpairing(selected)).toEqual({ called: ['success'], isLeftToUser: true });
  expect([device.asked.at(-1), other.asked]).toEqual(['ble_unpair', []]);
  central.disconnectAll();
});

it('does nothing for a device that left while others used it', async () => {
  const used = requestDeviceAccess(() => new Promise<void>((resolve) => setTimeout(resolve, 50)));
  const unpaired = startUnpairing();
  clearAndUnlockDeviceAccessQueue();
  expect(await unpaired).toEqual({ called: [], isLeftToUser: false });
  await used;
});
