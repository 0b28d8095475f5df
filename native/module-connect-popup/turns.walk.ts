// Other apps and sites ask while the user is busy with something else.
import { createDevice, type DeviceOptions } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoNavigation: any;

async function openWallet(options: DeviceOptions) {
  const device = createDevice(options);
  const app = await openApp({
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
    devices: [device],
  });
  const { page, stage } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  device.plugIn();
  return {
    ...app,
    device,
    id,
    enterPin: async (pin: string) => {
      await id('@device-authorization/pin-keypad').waitFor();
      for (const place of device.pinPositions(pin))
        await id(`@device-authorization/pin-key/${place}`).click();
      await id('@device-authorization/pin-submit').click();
    },
    /** Another app asks for an address. Nothing of it is to be seen for now. */
    async askBehind() {
      stage.links.open(stage.foreignApp.write('address'));
      await page.waitForTimeout(500);
      expect(await page.getByTestId('@connect-popup').count()).toBe(0);
    },
    async share() {
      await id('@connect-popup/yes').click();
      await id('@connect-popup/addresses').waitFor();
      await id('@connect-popup/yes').click();
      const opened = app.context.waitForEvent('page');
      await id('@connect-popup/back').click();
      await (await opened).waitForLoadState();
      expect(stage.foreignApp.answers.at(-1)).toMatchObject({ answer: { success: true } });
    },
    async finish() {
      expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
      await app.close();
    },
  };
}

it('lets the user add a passphrase wallet before another app has its turn', async () => {
  const app = await openWallet({ model: 'QE30', hasPassphrase: true });
  const { page, id } = app;
  await id('@home/total').waitFor();
  await page.evaluate(() => veltoNavigation.navigate('PassphraseStack'));
  await id('@passphrase/input').waitFor();
  await app.askBehind();
  for (const button of ['use-empty-wallet', undefined]) {
    await id('@passphrase/input').fill('open sesame');
    await id('@passphrase/submit').click();
    if (button) await id(`@passphrase/${button}`).click();
  }
  await app.share();
  await app.finish();
});

it('lets the user type a new PIN before another app has its turn', async () => {
  const app = await openWallet({ model: 'QA10' });
  const { page, id, device } = app;
  await id('@home/total').waitFor();
  await page.evaluate(() =>
    veltoNavigation.navigate('DeviceSettingsStack', {
      screen: 'DevicePinProtectionStack',
      params: { type: 'enable' },
    }),
  );
  await id('@device-authorization/pin-keypad').waitFor();
  await app.askBehind();
  await app.enterPin('1234');
  await app.enterPin('1234');
  await app.share();
  expect(device.state.pin).toBe('1234');
  await app.finish();
});

it('keeps a request open while a payment of the user’s own arrives', async () => {
  const app = await openWallet({ model: 'QE30' });
  const { page, stage, id } = app;
  await id('@tabs/AccountsStack').click();
  await page.getByText('Bitcoin #1').filter({ visible: true }).last().click();
  await id('@account-detail/send').click();
  await id('@send/address-0').fill('bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4');
  await id('@send/amount-0').pressSequentially('0.01');
  await id('@send/review').click();
  await id('@review/send').waitFor();
  let take = () => {};
  const isTaken = new Promise<void>((resolve) => {
    take = resolve;
  });
  const { ledger } = stage.chains.bitcoin('btc');
  const before = ledger.entries.size;
  stage.kestrix.chain('btc').will('pushTransaction', (answer) => isTaken.then(() => answer));
  await id('@review/send').click();
  await expect.poll(() => ledger.entries.size).toBe(before + 1);
  stage.links.open(stage.foreignApp.write('address'));
  await id('@connect-popup/yes').waitFor();
  take();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(veltoNavigation.getRootState().routes)))
    .toContain('TransactionDetailStack');
  await app.share();
  await id('@transaction-detail/status/pending').waitFor();
  await app.finish();
});
