import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('calls a slow device off, or tells that it was too late', async () => {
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
  const isSlowTo = (slowTo: string) =>
    device.willTakeTime((moment, request) =>
      moment === slowTo && request === 'ApplySettings' ? 5000 : 0,
    );

  await press('@device-settings/name');
  await page.getByTestId('@device-name/input').fill('New');
  isSlowTo('begin');
  await press('@device-name/save');
  await page.getByTestId('@device/continue-on-korvel').waitFor();
  await page.goBack();
  await expect.poll(() => [device.asked, device.screen.kind]).toEqual([['apply_settings'], 'home']);
  expect(device.state.label).toBe('Old');

  isSlowTo('answer');
  await press('@device-name/save');
  await expect.poll(() => device.state.label).toBe('New');
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).click();
  await page.getByTestId('@device/called-off').waitFor();
  await shot('called-off');
  await page.getByText('The new name is set').waitFor();
  await shot('renamed');

  // Back at the form before the device has said that it is done: another press would have it ask again.
  const asked = device.asked.length;
  await press('@device-settings/name');
  await page.getByTestId('@device-name/input').fill('Newer');
  const { x = 0, y = 0 } = (await page.getByTestId('@device-name/save').boundingBox()) ?? {};
  await press('@device-name/save');
  await expect.poll(() => device.state.label).toBe('Newer');
  await page.goBack();
  await page.mouse.click(x + 20, y + 20);
  await page.getByText('The new name is set').waitFor();
  await page.getByTestId('@device-settings/name').waitFor();
  await page.waitForTimeout(2000);
  expect(device.asked.slice(asked)).toEqual(['apply_settings']);
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
