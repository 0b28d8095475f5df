import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

type Store = {
  subscribe: (onChange: () => void) => void;
  getState: () => { wallet: { discovery: Record<string, { status: string }> } };
};

it('asks which coins to use, finds their accounts in one search, and keeps one coin on', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, logs, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: [],
  });
  const press = (testId: string) => page.getByTestId(testId).click();
  const isOn = (symbol: string) =>
    page.getByTestId(`@coin-enabling/toggle/${symbol}`).getAttribute('aria-checked');
  const accounts = () =>
    page
      .locator('[data-testid^="@home/asset/"]')
      .evaluateAll((all) =>
        all.map((one) => one.getAttribute('data-testid')?.split('/').at(-1)).sort(),
      );

  device.plugIn();
  await press('@home/get-started-button');
  await press('@coin-enabling/toggle/eth');
  await page.getByTestId('@coin-enabling/button-save').waitFor();
  await press('@coin-enabling/toggle/eth');
  await page.getByTestId('@coin-enabling/button-save').waitFor({ state: 'detached' });
  await press('@coin-enabling/toggle/btc');
  await press('@coin-enabling/toggle/eth');
  await page.evaluate(() => {
    const page = globalThis as unknown as { veltoServices: { store: Store }; searches: number };
    const { store } = page.veltoServices;
    let isSearching = false;
    page.searches = 0;
    store.subscribe(() => {
      const wasSearching = isSearching;
      const searches = Object.values(store.getState().wallet.discovery);
      isSearching = searches.some(({ status }) => status === 'starting');
      if (isSearching && !wasSearching) page.searches++;
    });
  });
  await press('@coin-enabling/button-save');
  await expect.poll(accounts).toEqual(['btc', 'eth']);
  expect(await page.evaluate(() => (globalThis as unknown as { searches: number }).searches)).toBe(
    1,
  );
  // Its tokens are known at once, not only at the next regular look.
  await press('@tabs/AccountsStack');
  await page.getByText('Tether').first().waitFor();

  await press('@tabs/Settings');
  await press('@settings/SettingsNetworks');
  await press('@coin-enabling/toggle/btc');
  await press('@coin-enabling/toggle/eth');
  await page.getByText('One coin has to stay on').waitFor();
  expect([await isOn('btc'), await isOn('eth')]).toEqual(['false', 'true']);
  await press('@coin-enabling/toggle/ltc');
  await page.getByLabel('Go back').click();
  await press('@tabs/HomeStack');
  await expect.poll(accounts).toEqual(['eth', 'ltc']);
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
