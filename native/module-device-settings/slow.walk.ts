import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('tells what a slow device has done, although its user pressed X', async () => {
  const device = createDevice({ model: 'QE30', label: 'Old' });
  const { page, logs, shot, close } = await openApp({
    devices: [device],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).filter({ visible: true }).click();
  const openSettings = async () => {
    await page.getByTestId('@home/asset/btc').waitFor();
    await press('@device-manager/switch');
    await press('@device-manager/device-settings-button');
  };
  device.plugIn();
  await openSettings();
  const slow = ['ApplySettings', 'ChangePin', 'WipeDevice'];
  device.willTakeTime((moment, request) =>
    moment === 'answer' && slow.includes(request) ? 5000 : 0,
  );

  await press('@device-settings/name');
  await page.getByTestId('@device-name/input').fill('New');
  await press('@device-name/save');
  await expect.poll(() => device.state.label).toBe('New');
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).click();
  await page.getByTestId('@device/called-off').waitFor();
  await shot('called-off');
  await page.getByText('The new name is set').waitFor();
  await shot('renamed');
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
