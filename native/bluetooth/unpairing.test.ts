import { DEVICE, KorvelConnect } from '@korvel/connect';
import { startConnect } from '@korvel/connect/testing';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { clearAndUnlockDeviceAccessQueue, requestDeviceAccess } from '@velto-native/device-access';
import type { SimulatedDevice } from '@velto-simulators/device';
import { afterEach, expect, it } from 'vitest';
import { prepareBluetoothReducer } from './bluetoothSlice';
import { NativeBluetoothTransport } from './nativeBluetoothTransport';
import { createPhone } from './testing';
import { createDeviceActions } from './useBluetoothDevice';

afterEach(() => KorvelConnect.dispose());

/** What a screen would hear of it. */
function startUnpairing() {
  const { dispatch, getState } = createTestStore({
    reducers: { bluetooth: prepareBluetoothReducer({} as never) },
  });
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
  const { central, connect, device, manager } = createPhone({ pairingMethods: ['SkipPairing'] });
  const { next } = await startConnect(
    {
      transports: [new NativeBluetoothTransport({ manager })],
      khp: { pairingMethods: ['SkipPairing'], knownCredentials: [] },
    },
    undefined,
    KorvelConnect,
  );
  const known = next(DEVICE.CONNECT_UNACQUIRED);
  await connect();
  await known;
  prepare(device);
  expect(await startUnpairing()).toEqual({ called, isLeftToUser });
  central.disconnectAll();
});

it('does nothing for a device that left while others used it', async () => {
  const used = requestDeviceAccess(() => new Promise<void>((resolve) => setTimeout(resolve, 50)));
  const unpaired = startUnpairing();
  clearAndUnlockDeviceAccessQueue();
  expect(await unpaired).toEqual({ called: [], isLeftToUser: false });
  await used;
});
