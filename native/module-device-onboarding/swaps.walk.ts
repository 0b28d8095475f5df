import { createDevice, type DeviceOptions } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const empty = { model: 'QE30', mnemonic: null } satisfies DeviceOptions;

it('gives no other device a wallet than the one that has proved itself', async () => {
  const genuine = createDevice(empty);
  const counterfeit = createDevice({ ...empty, isCounterfeit: true });
  const withoutFirmware = createDevice({ ...empty, firmware: null });
  const withWallet = createDevice({ model: 'QE30' });
  const devices = [genuine, counterfeit, withoutFirmware, withWallet];
  const { page, logs, shot, close } = await openApp({
    devices,
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const visible = (id: string) => page.getByTestId(id).filter({ visible: true });
  const answerQuestions = async () => {
    await visible('@device-onboarding/start').click();
    for (let question = 0; question < 4; question++)
      await page.getByText('Yes', { exact: true }).click();
  };
  /** As far as the question whether there is a wallet already. */
  const prepare = async () => {
    await answerQuestions();
    await visible('@device-authenticity/continue-button').click();
    await visible('@device-onboarding/create').waitFor();
  };

  genuine.plugIn();
  await prepare();
  genuine.unplug();
  await page.getByText('Your Korvel was disconnected').waitFor();
  // The same device goes on where it was.
  genuine.plugIn();
  await visible('@device-onboarding/create').waitFor();

  genuine.unplug();
  await page.getByText('Your Korvel was disconnected').waitFor();
  counterfeit.plugIn();
  await answerQuestions();
  await page.getByTestId('@device-compromised').waitFor();
  await shot('swap-counterfeit');
  counterfeit.unplug();
  await page.waitForTimeout(500);
  expect(counterfeit.asked).not.toContain('setup_device');

  await page.reload();
  genuine.plugIn();
  await prepare();
  genuine.unplug();
  await page.getByText('Your Korvel was disconnected').waitFor();
  withoutFirmware.plugIn();
  await visible('@device-onboarding/start').waitFor();
  await shot('swap-no-firmware');
  withoutFirmware.unplug();
  await page.getByText('Your Korvel was disconnected').waitFor();
  withWallet.plugIn();
  await page.getByTestId('@home/asset/btc').waitFor();
  await shot('swap-with-wallet');

  for (const device of devices.slice(0, 3)) expect(device.state.mnemonic).toBeNull();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
