import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const ISSUER = 'GBRPYHIL2CI3FNQ4BXLFMNDLFJUNPU2HY3ZMFSHONUCEOASW7QC7OX2H';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

/** Has the device sign that the account holds a token, and lets the network take its time. */
async function startActivation() {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['xlm'],
  });
  const { page } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const press = (name: string) => id(name).click();
  const confirm = async (question: RegExp) => {
    await expect.poll(() => JSON.stringify(device.screen)).toMatch(question);
    device.pressYes();
  };
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/stellar/**', async (route) => {
    if (route.request().postData()?.includes('sendTransaction')) await late;
    await route.continue();
  });

  device.plugIn();
  await press('@tabs/AccountsStack');
  await press('@accounts-list/xlm/normal/0');
  await id('@account-detail/tokens').getByRole('button').first().click();
  await page.getByText('Not active').click();
  await press('@stellar-token/enter-by-hand');
  await id('@stellar-token/manual/code').fill('CORE');
  await id('@stellar-token/manual/issuer').fill(ISSUER);
  await press('@stellar-token/manual/submit');
  const isSent = page.waitForRequest(
    (request) => !!request.postData()?.includes('sendTransaction'),
  );
  await press('@stellar-token/confirm');
  await confirm(/CORE of GBRP/);
  await confirm(/Sign\?/);
  await isSent;
  return { app, device, id, answer };
}

it('leads back once it is sent, also if the wallet has gone with its device', async () => {
  const { app, device, id, answer } = await startActivation();
  const { page } = app;
  await page.evaluate(() => {
    const { dispatch, getState } = veltoServices.store;
    const device = getState().device.devices.find((one: { path: string }) => one.path);
    dispatch({ type: '@common/device/setRememberDevice', payload: { device, remember: false } });
  });
  device.unplug();
  await page.waitForFunction(() => veltoServices.store.getState().wallet.accounts.length === 0);
  answer();
  await page.getByText('You can receive CORE in a moment').waitFor();
  await id('@tabs/AccountsStack').click();
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});

it('leaves users alone who have gone on before the network answers', async () => {
  const { app, id, answer } = await startActivation();
  const { page } = app;
  await page.getByLabel('Go back').filter({ visible: true }).last().click();
  await id('@stellar-token/manual/code').fill('OTHER');
  answer();
  await page.getByText('You can receive CORE in a moment').waitFor();
  await page.waitForTimeout(500);
  expect(await id('@stellar-token/manual/code').inputValue()).toBe('OTHER');
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});
