/*
 * Walks through the activity center in the running app against simulated chains. The first test
 * follows bitcoin payments from unseen to seen and checks that a tiny one stays out; the second
 * covers Solana and Cardano payments and the direction of the arrows. Both wait for the home
 * screen's assets before paying, so that the payments arrive as news.
 */
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const SOL_ADDRESS = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const ADA_ADDRESS =
  'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv';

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
  // Exact matching matters, as 'Activity' would otherwise also match 'Activity, with news'.
  const activity = (name: string) => page.getByRole('button', { name, exact: true });
  // Reads the last text line of each row, which is the amount, and turns any kind of space, such
  // as a non-breaking one, into a plain one for comparison.
  const lines = async () =>
    (await page.locator('[data-testid^="@activity-center/"]').allInnerTexts()).map((text) =>
      text.split('\n').at(-1)?.replace(/\s/g, ' '),
    );
  const pay = (amount: number) => stage.chains.bitcoin('btc').fund(ADDRESS, amount);
  device.plugIn();
  await page.getByTestId('@home/asset/btc').waitFor();

  // Pays only once the server is watching the address, so that the payment is reported to the app.
  await expect.poll(() => stage.kestrix.chain('btc').isWatched(ADDRESS)).toBe(true);
  // In satoshis: 100,000 of them are the 0.001 BTC expected below.
  pay(100_000);
  await activity('Activity, with news').click();
  await expect.poll(lines).toEqual(['0.001 BTC']);
  await page.getByText('New', { exact: true }).waitFor();
  await page.getByLabel('Go back').last().click();
  // Going back has marked the payment as seen, so the button loses its 'with news' part.
  await activity('Activity').waitFor();

  // 1000 satoshis are 0.00001 BTC, below the threshold of 5 at any rate under 500,000. The payment
  // must not appear in the list checked below.
  pay(1000);
  stage.chains.bitcoin('btc').mine();
  pay(200_000);
  await activity('Activity, with news').click();
  // The new payment comes first, and the one seen before has moved under 'Earlier'.
  await expect.poll(lines).toEqual(['0.002 BTC', '0.001 BTC']);
  await page.getByText('Earlier', { exact: true }).waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

it('tells of payments that servers know only from a block, and which way coins went', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, stage, shot, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['sol', 'ada'],
  });
  device.plugIn();
  await page.getByTestId('@home/asset/ada').waitFor();
  await page.getByTestId('@home/asset/sol').waitFor();
  // The app has looked once at what there is.
  await page.waitForTimeout(12_000);
  // Amounts are in the smallest units: 2,000,000,000 lamports are 2 SOL and 3,000,000 lovelace are
  // 3 ADA.
  stage.chains.solana('sol').fund(SOL_ADDRESS, 2_000_000_000);
  stage.chains.cardano('ada').fund(ADA_ADDRESS, 3_000_000);
  stage.chains.cardano('ada').mine();
  await page.getByRole('button', { name: 'Activity, with news', exact: true }).click();
  const row = (text: string) =>
    page.locator('[data-testid^="@activity-center/"]').filter({ hasText: text });
  await row('2 SOL').waitFor();
  await row('3 ADA').waitFor();
  // Puts two earning events straight into the store, with no chain behind them. Their ids are the
  // array positions 0 and 1 and their txids the type names, which keeps the list keys distinct.
  await page.evaluate(() => {
    const about = { descriptor: 'me', symbol: 'eth', amount: '1', context: 'event' };
    for (const [id, type] of ['tx-yield-claim', 'tx-staked'].entries())
      veltoServices.store.dispatch({
        type: '@common/in-app-notifications/addEvent',
        payload: { ...about, id, type, txid: type, stage: 'confirmed' },
      });
  });
  // The first text line of a row is the glyph of its arrow icon, so comparing these strings
  // compares directions.
  const readArrow = async (name: string) => (await row(name).innerText()).split('\n')[0];
  const arrows = await Promise.all(['2 SOL', 'rewards', 'stake'].map(readArrow));
  await shot('activity');
  // Claimed rewards must point the same way as the received SOL, and staking the other way.
  expect(arrows[1]).toBe(arrows[0]);
  expect(arrows[2]).not.toBe(arrows[0]);
  await close();
});
