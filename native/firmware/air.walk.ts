import { getBluetoothId } from '@velto-simulators/bluetooth';
import { createDevice } from '@velto-simulators/device';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('updates a wireless device whose link is lost again and again, once with the app', async () => {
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
  const typeCode = async () => {
    await page.getByTestId('@khp/code-input').waitFor();
    await page.getByTestId('@khp/code-input').fill(device.pairingCode ?? '');
  };
  const isWriting = () => page.getByText(/[2-9]\d%/).waitFor();
  device.openForPairing();
  const connect = page.getByRole('button', { name: 'Connect', exact: true });
  await connect.click();
  await press('@connect-device/bluetooth');
  await connect.click();
  await typeCode();
  await page.getByText('No, thanks').click();
  await page.getByTestId('@home/asset/btc').waitFor();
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

  await isWriting();
  await loseLink();
  await page.getByText('Your Korvel was disconnected').waitFor();
  await press('@firmware/try-again'); // once the device is there again
  await isWriting();
  await whenStored(page);
  await page.reload();
  // The wallet is still known, and its device comes back by itself.
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await page.getByText('Install the firmware').click();
  await press('@firmware-info-footer/update-button');
  await typeCode();
  await expect.poll(() => device.state.firmware?.version, { timeout: 60_000 }).toEqual([2, 12, 0]);
  await loseLink();
  await press('@firmware/continue');
  await page.getByText('2.12.0').waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
