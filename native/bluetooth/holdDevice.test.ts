import { DEVICE, KorvelConnect, UI_EVENTS, UI_REQUEST, UI_RESPONSE } from '@korvel/connect';
import { startConnect } from '@korvel/connect/testing';
import { settings } from '@korvel/settings';
import { BLE_ERROR } from '@velto-simulators/bluetooth';
import { createDevice } from '@velto-simulators/device';
import { startLoopback } from '@velto-simulators/loopback';
import { createDataHost } from '@velto-simulators/services';
import { afterEach, expect, it, vi } from 'vitest';
import { NativeBluetoothTransport } from './nativeBluetoothTransport';
import { createPhone } from './testing';
import { holdDevice } from './useHoldDevice';

afterEach(() => {
  vi.useRealTimers();
  KorvelConnect.dispose();
});

it('takes its own device back, until it is let go or has forgotten the phone', async () => {
  vi.useFakeTimers();
  const { central, device, devices, manager, deviceId, statuses } = createPhone();
  const other = createDevice({ model: 'QF30' });
  devices.push(other);
  const cut = () => central.cancelDeviceConnection(deviceId);
  const letGo = holdDevice(deviceId, manager);
  await vi.advanceTimersByTimeAsync(100);
  await cut();
  central.willFail('connectToDevice', { errorCode: BLE_ERROR.connectionFailed });
  await vi.advanceTimersByTimeAsync(5000);
  expect([device.isPluggedIn, other.isPluggedIn]).toEqual([true, false]);
  expect(statuses.slice(-5)).toEqual([
    'connecting',
    'connection-error',
    'disconnected',
    'connecting',
    'connected',
  ]);
  letGo();
  await cut();
  await vi.advanceTimersByTimeAsync(5000);
  expect(device.isPluggedIn).toBe(false);

  statuses.length = 0;
  central.willFail('connectToDevice', { iosErrorCode: 14 });
  holdDevice(deviceId, manager);
  await vi.advanceTimersByTimeAsync(5000);
  expect(statuses).toEqual(['connecting', 'pairing-error']);
});

it('asks a user once who does not want to pair again', async () => {
  vi.useFakeTimers();
  const { central, device, manager, deviceId, statuses } = createPhone({ pairingTakes: 1000 });
  device.isOpenForPairing = false;
  const letGo = holdDevice(deviceId, manager);
  await vi.advanceTimersByTimeAsync(800);
  // The link is lost before anything was refused.
  await central.cancelDeviceConnection(deviceId);
  await vi.advanceTimersByTimeAsync(10_000);
  letGo();
  const asked = ['connecting', 'pairing', 'pairing-canceled'];
  expect(statuses).toEqual([...asked, 'disconnected', ...asked]);
});

const pairingMethods = ['SkipPairing' as const];

async function startUpdate() {
  const loopback = await startLoopback();
  loopback.mount('/data', createDataHost().simulator);
  Object.assign(settings, { dataHostUrl: `${loopback.url}/data` });
  const firmware = { version: [2, 9, 3] as [number, number, number], isBitcoinOnly: true };
  const phone = createPhone({ pairingMethods, firmware });
  const { deviceId, device, manager } = phone;
  const { connect, next } = await startConnect(
    {
      transports: [new NativeBluetoothTransport({ manager })],
      khp: { pairingMethods, knownCredentials: [] },
    },
    undefined,
    KorvelConnect,
  );
  connect.on(UI_REQUEST, ({ requestId }) =>
    connect.uiResponse({ type: UI_RESPONSE.RECEIVE_CONFIRMATION, payload: true, requestId }),
  );
  device.willTakeTime((moment) => (moment === 'restart' ? 3500 : 0));
  const known = next(DEVICE.CONNECT_UNACQUIRED);
  await manager.connectDevice({ deviceId });
  await known;
  const updated = connect.firmwareUpdate();
  await next(UI_EVENTS.FIRMWARE_RECONNECT);
  return { ...phone, connect, next, updated };
}

it('goes on with an update whose device lost its link while it restarted', async () => {
  const { central, deviceId, manager, updated } = await startUpdate();
  await central.cancelDeviceConnection(deviceId);
  const letGo = holdDevice(deviceId, manager);
  expect(await updated).toMatchObject({
    payload: { versionCheck: true, installedVersion: [2, 12, 0] },
  });
  letGo();
});

it('meets a device anew whose update was called off while it restarted', async () => {
  const { connect, next, updated } = await startUpdate();
  const [gone, back] = [next(DEVICE.DISCONNECT), next(DEVICE.CONNECT_UNACQUIRED)];
  connect.cancel();
  expect(await updated).toMatchObject({ error: { code: 'Method_Interrupted' } });
  await gone;
  await back;
  expect(await connect.getFeatures()).toMatchObject({ payload: { bootloader_mode: true } });
});
