import { placeSavedTrades, stateWithTrades } from '@velto-simulators/services';
import { chooseVariants } from '@velto-simulators/stage';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoNavigation: any;
// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

/** The app starts with the trades of somebody who has used it for a while. */
async function openHistory() {
  const app = await openApp({
    devices: [],
    preloadedState: stateWithTrades,
    networks: ['btc', 'eth'],
    before: async (_, { trading, messages }) => {
      placeSavedTrades(trading);
      messages.publish(chooseVariants({ feedback: 'B' }));
    },
  });
  const { page } = app;
  await page.getByTestId('@tabs/HomeStack').waitFor();
  return {
    ...app,
    open: (screen: string, params?: object) =>
      page.evaluate((target) => veltoNavigation.navigate('TradingStack', target), {
        screen,
        params,
      } as const),
    see: (text: string | RegExp) =>
      page.getByText(text).filter({ visible: true }).first().waitFor(),
    finish: async () => {
      expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
      await app.close();
    },
  };
}

it('lists trades by day and kind, and opens each', async () => {
  const { page, open, see, finish } = await openHistory();
  await open('TradingHistoryList');
  await see('Under way');
  await page.getByTestId('@trading/history/tab/sell').click();
  expect(await page.getByText('Swapping').count()).toBe(0);
  await page.getByTestId('@trading/history/item/sell-PENDING').click();
  await see('Your sale is under way');
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await see('Under way');
  await finish();
});

it('follows a trade that moves on at its provider, whatever the provider says', async () => {
  const { page, stage, open, see, finish } = await openHistory();
  await open('TradingHistoryDetail', { orderId: 'sell-SEND_CRYPTO' });
  await see('Your sale is under way');
  const order = stage.trading.orders.get('sell-SEND_CRYPTO')!;
  order.status = 'NEW_WORD';
  await expect.poll(() => page.getByText('Kassa pays you out').first().isVisible()).toBe(true);
  order.status = 'SUCCESS';
  await page.getByText('Sold').last().waitFor();
  await finish();
});

it.each([
  ['exchange-ERROR', ['You send the coins'], /0\.2\sETH/],
  ['buy-ERROR', ['Pinepay sends the coins'], /0\.0015\sBTC/],
])('promises nothing more of a trade that has failed: %s', async (orderId, steps, wanted) => {
  const { page, open, finish } = await openHistory();
  await open('TradingHistoryDetail', { orderId });
  const shown = page.getByTestId('@trading-history/detail/status-stepper');
  await shown.waitFor();
  const lines = (await shown.innerText())
    .split('\n')
    .filter((line) => !/^Status at|^\W*$/.test(line));
  expect(lines).toEqual(steps);
  expect(await page.getByTestId('@trading/history/detail/info/wanted').innerText()).toMatch(wanted);
  expect(await page.getByTestId('@trading/history/detail/info/get').count()).toBe(0);
  await finish();
});

it('says of another wallet’s trade that it isn’t here, and leads to those that are', async () => {
  const { page, open, see, finish } = await openHistory();
  await open('TradingHistoryDetail', { orderId: 'somebody-elses' });
  await see('This trade isn’t in this wallet');
  await page.getByTestId('@trading-history/detail/other-trades').click();
  await see('Under way');
  await finish();
});

it('sends what somebody says of a trade, and keeps it when nobody takes it', async () => {
  const { page, stage, open, see, finish } = await openHistory();
  await open('TradingHistoryDetail', { orderId: 'buy-SUCCESS' });
  const form = page.getByTestId('@trading-history/detail/feedback').last();
  await form.getByRole('radio').last().click();
  await form.getByRole('textbox').fill('Quick & easy');
  await page.route(/services\/data\/velto\/feedback/, (route) => route.abort());
  await form.getByRole('button').click();
  await see('could not be sent');
  expect(await form.getByRole('textbox').inputValue()).toBe('Quick & easy');
  await page.unroute(/services\/data\/velto\/feedback/);
  await form.getByRole('button').click();
  await see('Thank you. We read every answer.');
  expect(JSON.stringify(stage.feedback)).toContain('Quick & easy');
  await finish();
});

it('saves all trades as a table', async () => {
  const { page, open, finish } = await openHistory();
  await open('TradingHistoryList');
  const download = page.waitForEvent('download');
  await page.getByTestId('@trading/history/export').last().click();
  expect((await download).suggestedFilename()).toMatch(/^trade-history-[\dTZ-]+\.csv$/);
  await finish();
});

it('opens the trade that a provider’s page ends with, and the history for one it doesn’t know', async () => {
  const { page, stage, see, finish } = await openHistory();
  const follow = async (orderId: string) => {
    await whenStored(page);
    await page.reload();
    await page.getByTestId('@tabs/HomeStack').waitFor();
    const link = `korvelvelto://trading?actionType=trade&tradeType=buy&orderId=${orderId}`;
    // A link is lost as long as the app doesn't listen.
    await expect.poll(() => stage.links.open(link)).toBe(true);
  };
  /** After a start without a device none of its wallets is selected. */
  const chooseWallet = () =>
    page.evaluate(() => {
      const { dispatch, getState } = veltoServices.store;
      const payload = getState().device.devices.find(({ id }: { id: string }) => id === 'traded');
      dispatch({ type: '@common/device/selectDevice', payload, meta: {} });
    });
  await follow('buy-SUCCESS');
  await chooseWallet();
  await see('You have your coins');
  await follow('somebody-elses');
  await chooseWallet();
  await see('Under way');
  await finish();
});
