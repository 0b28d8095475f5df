import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('updates a slow device, called off once and with another one plugged in meanwhile', async () => {
  const firmware = { version: [2, 7, 2] as [number, number, number], isBitcoinOnly: true };
  const device = createDevice({ model: 'QE30', label: 'First', firmware });
  const other = createDevice({ model: 'QE30', label: 'Other', firmware });
  const { page, logs, close } = await openApp({
    devices: [device, other],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).filter({ visible: true }).click();
  const update = async () => {
    await press('@device-firmware/update-button');
    await press('@device-firmware/sheet/continue');
    await press('@firmware-info-footer/update-button');
  };
  device.plugIn();
  await page.getByTestId('@home/asset/btc').waitFor();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@device-settings/firmware');
  device.willTakeTime((moment, request) => {
    if (moment === 'restart') return 6000;
    return moment === 'begin' && request === 'RebootToBootloader' ? 4000 : 0;
  });

  await update();
  await page.getByTestId('@firmware/progress/starting').waitFor();
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).click();
  // The device comes to its question only now, and leaves it by itself.
  await expect.poll(() => device.asked).toEqual(['reboot_to_bootloader']);
  await expect.poll(() => device.screen.kind).toBe('home');
  expect(device.state.isInBootloader).toBe(false);

  await update();
  await page.getByText('Your Korvel is starting again').waitFor();
  other.plugIn();
  await press('@firmware/continue');
  expect([device, other].map(({ state }) => state.firmware?.version)).toEqual([
    [2, 12, 0],
    firmware.version,
  ]);
  expect(other.asked).toEqual([]);
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
