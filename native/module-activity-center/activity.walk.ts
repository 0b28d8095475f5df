import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

it('tells of new payments first, and of no suspicious ones', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, stage, logs, close } = await openApp({
    devices: [device],
    preloadedState: {
      appSettings: { isOnboardingFinished: true },
      // In dollars: the least that the network carries is worth more than the usual threshold.
      wallet: { phishing: { dustPhishing: { isEnabled: true, dustThreshold: '5' } } },
    },
    networks: ['btc'],
  });
  const activity = (name: string) => page.getByRole('button', { name, exact: true });
  const lines = async () =>
    (await page.locator('[data-testid^="@activity-center/"]').allInnerTexts()).map((text) =>
      text.split('\n').at(-1)?.replace(/\s/g, ' '),
    );
  const pay = (amount: number) => stage.chains.bitcoin('btc').fund(ADDRESS, amount);
  device.plugIn();
  await page.getByTestId('@home/asset/btc').waitFor();

  await expect.poll(() => stage.kestrix.chain('btc').isWatched(ADDRESS)).toBe(true);
  pay(100_000);
  await activity('Activity, with news').click();
  await expect.poll(lines).toEqual(['0.001 BTC']);
  await page.getByText('New', { exact: true }).waitFor();
  await page.getByLabel('Go back').last().click();
  await activity('Activity').waitFor();

  pay(1000);
  stage.chains.bitcoin('btc').mine();
  pay(200_000);
  await activity('Activity, with news').click();
  await expect.poll(lines).toEqual(['0.002 BTC', '0.001 BTC']);
  await page.getByText('Earlier', { exact: true }).waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
