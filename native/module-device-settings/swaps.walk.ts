import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('goes on with nothing on the other device that was begun with the first', async () => {
  const first = createDevice({
    model: 'QE30',
    label: 'First',
    firmware: { version: [2, 7, 2], isBitcoinOnly: true },
  });
  const other = createDevice({
    model: 'QE30',
    label: 'Other',
    mnemonic: 'all '.repeat(12).trim(),
    firmware: { version: [2, 7, 2], isBitcoinOnly: true },
  });
  const { page, logs, shot, close } = await openApp({
    devices: [first, other],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).filter({ visible: true }).click();
  const openSettings = async () => {
    await page.getByTestId('@device-manager/switch').getByText('First').waitFor();
    await page.getByTestId('@home/asset/btc').waitFor();
    await press('@device-manager/switch');
    await press('@device-manager/device-settings-button');
  };
  const swap = async () => {
    first.unplug();
    await page.waitForTimeout(300);
    other.plugIn();
    await page.getByTestId('@home/asset/btc').waitFor();
    await page.waitForTimeout(1500);
  };
  const swapBack = async () => {
    other.unplug();
    await page.waitForTimeout(300);
    first.plugIn();
    await openSettings();
  };

  first.plugIn();
  await openSettings();
  await press('@device-settings/name');
  await page.getByTestId('@device-name/input').fill('For the first');
  await swap();
  expect(other.asked).toEqual([]);

  await swapBack();
  await press('@device-backupAndPassphrase/redirectToBackupAndPassphraseScreen');
  await press('@device-check-backup/redirectToDeviceCheckBackupScreen');
  await press('@walkthrough/continue');
  first.willWait();
  await press('@check-backup/start');
  await expect.poll(() => first.asked.length).toBeGreaterThan(0);
  await swap();
  await shot('swap-check-backup');
  expect(other.asked).toEqual([]);

  await swapBack();
  await press('@device-settings/firmware');
  await press('@device-firmware/update-button');
  await press('@device-firmware/sheet/continue');
  await press('@firmware-info-footer/update-button');
  await expect.poll(() => first.state.isFirmwareBroken, { interval: 10 }).toBe(true);
  await swap();
  await shot('swap-update');
  expect(other.asked).toEqual([]);
  expect(other.state).toMatchObject({ label: 'Other', firmware: { version: [2, 7, 2] } });

  // The first one comes back without its firmware, and gets it.
  other.unplug();
  await page.waitForTimeout(300);
  first.plugIn();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@bootloader/install');
  await press('@firmware-info-footer/update-button');
  await press('@firmware/continue');
  expect(first.state).toMatchObject({ label: 'First', firmware: { version: [2, 12, 0] } });
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
