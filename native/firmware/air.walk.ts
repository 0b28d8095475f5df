import { getBluetoothId } from '@velto-simulators/bluetooth';
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('updates a wireless device whose link is lost again and again', async () => {
  const device = createDevice({
    model: 'QF30',
    firmware: { version: [2, 9, 3], isBitcoinOnly: true },
  });
  const { page, stage, logs, close } = await openApp({
    devices: [device],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).filter({ visible: true }).click();
  const loseLink = () => stage.bluetooth.phone?.cancelDeviceConnection(getBluetoothId(device));
  device.openForPairing();
  const connect = page.getByRole('button', { name: 'Connect', exact: true });
  await connect.click();
  await press('@connect-device/bluetooth');
  await connect.click();
  await page.getByTestId('@khp/code-input').waitFor();
  await page.getByTestId('@khp/code-input').fill(device.pairingCode ?? '');
  await page.getByText('No, thanks').click();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@device-settings/firmware');
  device.willTakeTime((moment, request) => {
    if (moment === 'restart') return 3000;
    return moment === 'answer' && request === 'FirmwareUpload' ? 300 : 0;
  });
  await press('@device-firmware/update-button');
  await press('@device-firmware/sheet/continue');
  await press('@firmware-info-footer/update-button');

  await page.getByText(/[2-9]\d%/).waitFor();
  await loseLink();
  await page.getByText('Your Korvel was disconnected').waitFor();
  await press('@firmware/try-again'); // once the device is there again
  await expect.poll(() => device.state.firmware?.version, { timeout: 60_000 }).toEqual([2, 12, 0]);
  await loseLink();
  await press('@firmware/continue');
  await page.getByText('has the newest firmware').waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
