import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect } from 'vitest';

type Options = Parameters<typeof openApp>[0];

/** The app with a device beside it that waits for its user, at a tab of trading. */
export async function openTradingTab(tab: 'Sell' | 'Swap', options: Options = {}) {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device],
    networks: ['btc', 'eth'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    ...options,
  });
  const { page } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const press = (name: string) => id(name).click();
  const seeOnDevice = (words: RegExp) =>
    expect.poll(() => JSON.stringify(device.screen), { timeout: 15_000 }).toMatch(words);
  device.plugIn();
  await id('@home/total').waitFor({ timeout: 30_000 });
  await press('@tabs/Trading');
  await id('@trading/tabs').getByText(tab, { exact: true }).click();
  await id('@trading/send-amount').waitFor();
  return {
    ...app,
    device,
    id,
    press,
    text: (name: string) => id(name).innerText(),
    value: (name: string) => id(name).inputValue(),
    seeOnDevice,
    /** Says yes to the question with these words. */
    confirm: async (question: RegExp) => {
      await seeOnDevice(question);
      device.pressYes();
    },
    /** Picks from a list that opens over the form. */
    choose: async (picker: string, option: string | RegExp) => {
      await press(picker);
      await page.getByText(option).filter({ visible: true }).first().click();
    },
    chooseOffer: async (provider: string) => {
      await press('@trading/chosen-offer');
      // While the sheet slides in, its backdrop takes the press.
      await page.waitForTimeout(700);
      await press(`@trading/offer/${provider}`);
    },
    mine: (symbol: string) => app.stage.chains.chain(symbol).mine(),
    finish: async () => {
      expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
      await app.close();
    },
  };
}
