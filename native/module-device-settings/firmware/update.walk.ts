/*
 * Breaks off a firmware update in the middle, reloads the app, and finishes the installation from
 * the device settings. At the end the device must run 2.12.0 and still hold the mnemonic that was
 * read before the update.
 */
import { createDevice } from '@velto-simulators/device';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('finishes a firmware update that was cut off, and keeps the wallet', async () => {
  const device = createDevice({
    model: 'QE30',
    firmware: { version: [2, 7, 2], isBitcoinOnly: true },
  });
  const { mnemonic } = device.state;
  const { page, logs, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).click();
  const accounts = page.getByTestId('@home/asset/btc');
  device.plugIn();
  await accounts.waitFor();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@device-settings/firmware');
  await press('@device-firmware/update-button');
  await press('@device-firmware/sheet/continue');
  await press('@firmware-info-footer/update-button');
  // The installation goes on while the test polls, so the interval is short enough to unplug the
  // device before the broken state has passed.
  await expect.poll(() => device.state.isFirmwareBroken, { interval: 10 }).toBe(true);
  device.unplug();
  await page.getByText('Your Korvel was disconnected').waitFor();

  // The app is closed as well.
  await whenStored(page);
  // Storing must be over before the reload, or the app could come back without its latest state.
  // The account then has to appear on the home screen while the device is still unplugged.
  await page.reload();
  await accounts.waitFor();
  device.plugIn();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@bootloader/install');
  await press('@firmware-info-footer/update-button');
  await press('@firmware/continue');
  await page.getByTestId('@device-settings/firmware').filter({ hasText: '2.12.0' }).waitFor();
  expect(device.state).toMatchObject({
    mnemonic,
    isFirmwareBroken: false,
    firmware: { version: [2, 12, 0] },
  });
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
