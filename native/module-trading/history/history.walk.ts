import { placeSavedTrades, stateWithTrades } from '@velto-simulators/services';
import { openApp } from '@velto-simulators/stage/testing';
import { afterAll, beforeAll, expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoNavigation: any;

let app: Awaited<ReturnType<typeof openApp>>;
beforeAll(async () => {
  app = await openApp({
    devices: [],
    preloadedState: stateWithTrades,
    networks: ['btc', 'eth'],
    before: async (_, { trading }) => placeSavedTrades(trading),
  });
  await app.page.getByTestId('@tabs/HomeStack').waitFor();
});
afterAll(async () => {
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});

const open = (screen: string, params?: object) =>
  app.page.evaluate((target) => veltoNavigation.navigate('TradingStack', target), {
    screen,
    params,
  } as const);
const see = (text: string | RegExp) => app.page.getByText(text).first().waitFor();

it('lists trades by day and kind, and opens each', async () => {
  const { page } = app;
  await open('TradingHistoryList');
  await see('Under way');
  await page.getByTestId('@trading/history/tab/sell').click();
  expect(await page.getByText('Swapping').count()).toBe(0);
  await page.getByTestId('@trading/history/item/sell-PENDING').click();
  await see('Your sale is under way');
  await page.getByRole('button', { name: 'Go back' }).last().click();
});

it('follows a trade that moves on at its provider, whatever the provider says', async () => {
  const { page, stage } = app;
  await open('TradingHistoryDetail', { orderId: 'sell-SEND_CRYPTO' });
  await see('Your sale is under way');
  const order = stage.trading.orders.get('sell-SEND_CRYPTO')!;
  order.status = 'NEW_WORD';
  await expect
    .poll(() => page.getByText('Kassa pays you out').first().isVisible(), { timeout: 15_000 })
    .toBe(true);
  order.status = 'SUCCESS';
  await page.getByText('Sold').last().waitFor({ timeout: 20_000 });
});

it('saves all trades as a table', async () => {
  const { page } = app;
  await open('TradingHistoryList');
  const download = page.waitForEvent('download');
  await page.getByTestId('@trading/history/export').last().click();
  expect((await download).suggestedFilename()).toMatch(/^trade-history-[\dTZ-]+\.csv$/);
});
