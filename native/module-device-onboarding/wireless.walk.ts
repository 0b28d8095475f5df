import { createDevice, TEST_MNEMONIC } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('wipes a wireless device, pairs with it and sets it up again, all without unplugging it', async () => {
  const device = createDevice({ model: 'QF30' });
  const { page, logs, shot, close } = await openApp({
    devices: [device],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const visible = (id: string) => page.getByTestId(id).filter({ visible: true });
  const press = (id: string) => visible(id).click();
  const typeCode = async () => {
    await visible('@khp/code-input').waitFor();
    await visible('@khp/code-input').fill(device.pairingCode ?? '');
  };
  const declineAutoconnect = () => page.getByText('No, thanks').click();
  /** As far as the question whether there is a wallet already. */
  const answerQuestions = async () => {
    await press('@device-onboarding/start');
    for (let question = 0; question < 3; question++)
      await page.getByText('Yes', { exact: true }).click();
  };
  const prove = async () => {
    await press('@device-authenticity/continue-button');
    await visible('@device-onboarding/create').waitFor();
  };

  device.plugIn();
  await typeCode();
  await declineAutoconnect();
  await page.getByTestId('@home/asset/btc').waitFor();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@wipeDevice/redirectToWipeDeviceScreen');
  for (let card = 0; card < 2; card++) await page.getByText('I understand').click();
  await expect.poll(() => device.state.mnemonic).toBeNull();

  // Home asks for the pairing, and then offers the setup.
  await press('@home/next-step');
  await typeCode();
  await declineAutoconnect();
  await press('@home/next-step');
  await answerQuestions();
  await prove();

  // The backup fails: the device is wiped a second time, in the middle of its setup.
  const refuseWords = () => {
    if (device.screen.title === 'Write these words down') device.pressNo();
  };
  device.on('changed', refuseWords);
  await press('@device-onboarding/create');
  for (let step = 1; step < 6; step++) {
    await page.getByTestId(`@walkthrough/walletBackupTutorialStep${step}`).waitFor();
    await press('@walkthrough/continue');
  }
  await press('@device-onboarding/create-wallet');
  await visible('@backup-failed/wipe').waitFor();
  await shot('wireless-backup-failed');
  await press('@backup-failed/wipe');
  device.off('changed', refuseWords);
  await answerQuestions();
  await press('@khp/continue');
  await typeCode();
  await shot('wireless-paired-in-setup');
  await press('@khp/continue');
  await prove();

  device.willTypeWords(TEST_MNEMONIC);
  await press('@device-onboarding/recover');
  await press('@device-onboarding/start-recovery');
  await expect.poll(() => device.state.mnemonic).toBe(TEST_MNEMONIC);
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
