import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const FRIEND = '0xFA22515E43658ce56A7682B801e9B5456f511420';

/** Sends a payment, and opens its page. */
async function openPending() {
  const device = createDevice({ model: 'QE30' });
  const app = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['eth'],
  });
  const { page, logs, close } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await page.getByText('Ethereum #1').filter({ visible: true }).last().click();
  await id('@account-detail/send').click();
  await id('@send/address-0').fill(FRIEND);
  await id('@send/amount-0').pressSequentially('0.01');
  await id('@send/review').click();
  await id('@review/send').click();
  await id('@transaction-detail/status/pending').waitFor();
  const finish = async () => {
    expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
    await close();
  };
  return { ...app, device, id, finish };
}

it('leads back to the account once a payment is called back', async () => {
  const { page, id, finish } = await openPending();
  await id('@transaction-detail/cancel').click();
  await id('@cancel-transaction/confirm').click();
  await page.getByText('The cancellation is sent').waitFor();
  await page.getByTestId('@cancel-transaction/too-late').waitFor({ state: 'detached' });
  await id('@account-detail/send').waitFor();
  await finish();
});

it('calls a payment back once, and leaves open what its user reads when a slow server answers', async () => {
  const { page, device, stage, id, shot, finish } = await openPending();
  device.willWait();
  await id('@transaction-detail/cancel').click();
  await id('@cancel-transaction/confirm').click();
  await expect.poll(() => device.screen.kind).not.toBe('home');
  stage.delay((path) => (path.startsWith('/kestrix') ? 60_000 : 0));
  device.pressYes();
  await id('@cancel-transaction/sending').waitFor();
  await shot('cancel-sending');
  await page.getByLabel('Go back').filter({ visible: true }).last().click();
  await id('@transaction-detail/explorer').waitFor();
  expect(await page.getByTestId('@transaction-detail/cancel').count()).toBe(0);
  stage.links.open(stage.foreignApp.write('address'));
  await id('@connect-popup/yes').waitFor();
  stage.delay();
  await page.getByText('The cancellation is sent').waitFor();
  await page.waitForTimeout(500);
  expect(await id('@connect-popup/yes').isVisible()).toBe(true);
  await finish();
});
