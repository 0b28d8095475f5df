import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect } from 'vitest';

type Options = Omit<NonNullable<Parameters<typeof openApp>[0]>, 'devices'> & {
  /** Not plugged in at first. */
  others?: readonly ReturnType<typeof createDevice>[];
};

/** The app opens at a tab of trading, with a device beside it that waits for its user. */
export async function openTradingTab(
  tab: 'Sell' | 'Swap',
  { others = [], ...options }: Options = {},
) {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device, ...others],
    networks: ['btc', 'eth'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    ...options,
  });
  const { page } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const press = (name: string) => id(name).click();
  const seeOnDevice = (words: RegExp) =>
    expect.poll(() => JSON.stringify(device.screen)).toMatch(words);
  device.plugIn();
  await id('@home/total').waitFor();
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
    /** The user says yes to the question with these words. */
    confirm: async (question: RegExp) => {
      await seeOnDevice(question);
      device.pressYes();
    },
    /** The list takes the form's place, where the same words may stand. */
    choose: async (picker: string, option: string | RegExp) => {
      await press(picker);
      await id(picker).waitFor({ state: 'hidden' });
      await page.getByText(option).filter({ visible: true }).first().click();
    },
    chooseOffer: async (provider: string) => {
      await press('@trading/chosen-offer');
      // The chosen one stands on the form as well.
      await page.getByRole('dialog').getByTestId(`@trading/offer/${provider}`).click();
    },
    mine: (symbol: string) => app.stage.chains.chain(symbol).mine(),
    finish: async () => {
      expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
      await app.close();
    },
  };
}
