import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const ISSUER = 'GBRPYHIL2CI3FNQ4BXLFMNDLFJUNPU2HY3ZMFSHONUCEOASW7QC7OX2H';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

/** Opens the page of a token that the account doesn't hold. The network takes its time with requests that contain `slow`. */
async function openToken(slow: string) {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['xlm'],
  });
  const { page } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const press = (name: string) => id(name).click();
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  let isSlow = false;
  await page.route('**/stellar/**', async (route) => {
    const request = route.request();
    if (isSlow && `${request.url()} ${request.postData()}`.includes(slow)) await late;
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
  await id('@stellar-token/confirm').waitFor();
  isSlow = true;
  return { app, device, id, press, answer };
}

/** Has the device sign that the account holds the token. */
async function startActivation() {
  const token = await openToken('sendTransaction');
  const { app, device, press } = token;
  const confirm = async (question: RegExp) => {
    await expect.poll(() => JSON.stringify(device.screen)).toMatch(question);
    device.pressYes();
  };
  const isSent = app.page.waitForRequest(
    (request) => !!request.postData()?.includes('sendTransaction'),
  );
  await press('@stellar-token/confirm');
  await confirm(/CORE of GBRP/);
  await confirm(/Sign\?/);
  await isSent;
  return token;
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

it('leaves users alone who have gone on before the network answers, and offers no second change', async () => {
  const { app, id, press, answer } = await startActivation();
  const { page } = app;
  const goBack = () => page.getByLabel('Go back').filter({ visible: true }).last().click();
  await goBack();
  await press('@stellar-token/manual/submit');
  await page.getByText('Sending').filter({ visible: true }).waitFor();
  expect(await page.getByTestId('@stellar-token/confirm').count()).toBe(0);
  await app.shot('trustline-sending');
  await goBack();
  await id('@stellar-token/manual/code').fill('OTHER');
  answer();
  await page.getByText('You can receive CORE in a moment').waitFor();
  await page.waitForTimeout(500);
  expect(await id('@stellar-token/manual/code').inputValue()).toBe('OTHER');
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});

it('asks no device for what its user has left while the network was slow', async () => {
  const { app, device, id, press, answer } = await openToken('');
  const asked = device.asked.length;
  await press('@stellar-token/confirm');
  await app.page.getByText('Confirm the token on your Korvel').waitFor();
  await app.shot('trustline-asking');
  await app.page.getByLabel('Go back').filter({ visible: true }).last().click();
  answer();
  await id('@stellar-token/confirm').waitFor();
  await app.page.waitForTimeout(1000);
  expect(device.asked.slice(asked)).toEqual([]);
  expect(device.screen.kind).toBe('home');
  await app.close();
});
