import { createDevice, TEST_MNEMONIC } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

async function openSetup() {
  const device = createDevice({ model: 'QE30', mnemonic: null });
  const { page, logs, close } = await openApp({
    devices: [device],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const press = (id: string) => page.getByTestId(id).filter({ visible: true }).click();
  device.plugIn();
  await press('@device-onboarding/start');
  for (const question of [
    'seller you trust',
    'box was untouched',
    'seal on its plug',
    'used it before',
  ]) {
    await page.getByText(question).waitFor();
    await page.getByText('Yes', { exact: true }).click();
  }
  await press('@device-authenticity/continue-button');
  const beginCreation = async () => {
    await press('@device-onboarding/create');
    for (let step = 1; step < 6; step++) {
      await page.getByTestId(`@walkthrough/walletBackupTutorialStep${step}`).waitFor();
      await press('@walkthrough/continue');
    }
    await press('@device-onboarding/create-wallet');
  };
  const returnToCrossroads = async () => {
    while (!(await page.getByTestId('@device-onboarding/recover').isVisible())) await page.goBack();
  };
  return { device, page, logs, close, press, beginCreation, returnToCrossroads };
}

it('recovers a wallet on a slow device, though its user goes back and begins again', async () => {
  const { device, page, logs, close, press, ...setup } = await openSetup();
  // A wallet that was not made is no reason to doubt the one that is recovered.
  await page.getByTestId('@device-onboarding/create').waitFor();
  const asked = device.asked.length;
  device.willReject();
  await setup.beginCreation();
  await expect.poll(() => device.asked.length).toBeGreaterThan(asked);
  await page.getByText('Take the card and a pen').waitFor();
  await setup.returnToCrossroads();

  device.willTypeWords(TEST_MNEMONIC);
  await press('@device-onboarding/recover');

  const startAndGoBack = async (slowTo: string) => {
    let isAtWork = false;
    device.willTakeTime((moment, request) => {
      if (request !== 'RecoveryDevice' || moment !== slowTo) return 0;
      isAtWork = true;
      return 5000;
    });
    await press('@device-onboarding/start-recovery');
    await expect.poll(() => isAtWork).toBe(true);
    await page.goBack();
  };
  await startAndGoBack('begin');
  await startAndGoBack('answer');
  expect(device.state.mnemonic).toBe(TEST_MNEMONIC);
  await press('@device-onboarding/start-recovery');
  await page.getByTestId('@walkthrough/continue').waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});

it('takes no wallet for a recovered one that the device has made', async () => {
  const { device, page, close, press, beginCreation, returnToCrossroads } = await openSetup();
  let isAtWork = false;
  device.willTakeTime((moment, request) => {
    if (request !== 'ResetDevice' || moment !== 'answer') return 0;
    isAtWork = true;
    return 3000;
  });
  await beginCreation();
  await expect.poll(() => isAtWork).toBe(true);
  await page.goBack();
  expect(device.state.mnemonic).not.toBeNull();
  await returnToCrossroads();
  await press('@device-onboarding/recover');
  await press('@device-onboarding/start-recovery');
  await page.getByTestId('@device-onboarding/start-recovery').filter({ visible: true }).waitFor();
  expect(await page.getByTestId('@walkthrough/continue').count()).toBe(0);
  await close();
});
