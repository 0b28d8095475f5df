import { addressToScript } from '@korvel/utxo';
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const FRIEND = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

async function openForm(...others: ReturnType<typeof createDevice>[]) {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device, ...others],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
  });
  const id = (name: string) => app.page.getByTestId(name).filter({ visible: true }).last();
  const press = (name: string) => id(name).click();
  device.plugIn();
  const fillForm = async () => {
    await press('@tabs/AccountsStack');
    await app.page.getByText('Bitcoin #1').filter({ visible: true }).last().click();
    await press('@account-detail/send');
    await id('@send/address-0').fill(FRIEND);
    // Key by key, as people do: each one goes through the field's notation.
    await id('@send/amount-0').pressSequentially('0.01');
  };
  await fillForm();
  const { ledger } = app.stage.chains.bitcoin('btc');
  const script = addressToScript(FRIEND, ledger.coin.network);
  return {
    ...app,
    device,
    id,
    press,
    fillForm,
    /** Answers the device's question once it is the expected one. */
    confirm: async (question: RegExp) => {
      await expect.poll(() => JSON.stringify(device.screen)).toMatch(question);
      device.pressYes();
    },
    /** What the chain has for the friend. */
    getPaid: () =>
      [...ledger.entries.values()]
        .flatMap(({ transaction }) => transaction.outs)
        .filter((out) => Buffer.compare(out.script, script) === 0)
        .map(({ value }) => value),
    finish: async () => {
      expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
      await app.close();
    },
  };
}

it('sends bitcoin: what the form says is what the device shows and the network gets', async () => {
  const app = await openForm();
  await app.press('@send/review');
  await app.id('@send/address-review').waitFor();
  await app.confirm(/bc1q w508 d6qe jxtd/);
  await app.id('@send/outputs-review').waitFor();
  await app.confirm(/0\.01 BTC/);
  await app.confirm(/Send\?/);
  await app.id('@review/send').waitFor();
  await app.page.goBack();
  // The button that sends lies behind this one. A second press isn't meant for it.
  await app.page.getByText('Go on with it', { exact: true }).dblclick();
  await app.page.waitForTimeout(1000);
  expect(app.getPaid()).toEqual([]);
  await app.press('@review/send');
  await app.id('@transaction-detail/status/pending').waitFor();
  expect(app.getPaid()).toEqual([1_000_000n]);
  app.stage.chains.chain('btc').mine();
  await app.id('@transaction-detail/status/confirmed').waitFor();
  // The browser remembers the form: it is not to come back, as if nothing had been sent.
  await app.page.goBack();
  await app.id('@account-detail/send').waitFor();
  await app.finish();
});

it('pays nothing that is refused, and pays once when the answer to it is lost', async () => {
  const app = await openForm();
  const { device, id, press, confirm, stage, page } = app;
  await press('@send/review');
  await id('@send/address-review').waitFor();
  await page.goBack();
  // The device answers first: then there is nothing left to ask.
  await page.getByText('Cancel this payment?').waitFor();
  device.pressNo();
  await page.getByText('Cancel this payment?').waitFor({ state: 'detached' });

  await press('@send/review');
  await confirm(/bc1q w508/);
  await expect.poll(() => JSON.stringify(device.screen)).toMatch(/0\.01 BTC/);
  device.pressNo();
  await id('@send/amount-0').waitFor();
  expect(await id('@send/amount-0').inputValue()).toBe('0.01');

  await press('@send/review');
  for (const question of [/bc1q w508/, /0\.01 BTC/, /Send\?/]) await confirm(question);
  stage.kestrix.chain('btc').will('pushTransaction', 'err', 1);
  await press('@review/send');
  await page.getByText('Got it').click();
  expect(app.getPaid()).toEqual([]);
  stage.kestrix.chain('btc').will('pushTransaction', 'vanish', 1);
  await press('@review/send');
  await app.id('@transaction-detail/status/pending').waitFor();
  expect(app.getPaid()).toEqual([1_000_000n]);
  await app.finish();
});

it('tells of a payment whose answer was lost before it is made again, also after the app has ended', async () => {
  const app = await openForm();
  const { id, press, confirm, stage, page } = app;
  await press('@send/review');
  for (const question of [/bc1q w508/, /0\.01 BTC/, /Send\?/]) await confirm(question);
  const server = stage.kestrix.chain('btc');
  server.will('pushTransaction', 'vanish', 1);
  server.will('*', 'err');
  await press('@review/send');
  await page.getByText('It may still arrive').waitFor();
  await page.getByText('Got it').click();
  await page.goBack();
  await page.getByText('Leave', { exact: true }).click();
  await app.id('@transaction-detail/status/pending').waitFor();
  await page.reload();
  server.willBehave();

  await app.fillForm();
  await press('@send/review');
  await id('@send/earlier/arrived').waitFor();
  expect(app.getPaid()).toEqual([1_000_000n]);
  await app.finish();
});

it('leads to a payment whose answer was lost as soon as the network tells of it', async () => {
  const app = await openForm();
  const { id, press, confirm, stage, page } = app;
  await press('@send/review');
  for (const question of [/bc1q w508/, /0\.01 BTC/, /Send\?/]) await confirm(question);
  const server = stage.kestrix.chain('btc');
  server.will('pushTransaction', 'vanish', 1);
  server.will('*', 'err');
  await press('@review/send');
  await page.getByText('Got it').click();
  await page.getByText('Perhaps sent already').waitFor();
  server.willBehave();
  stage.chains.chain('btc').mine();
  await id('@transaction-detail/status/confirmed').waitFor();
  await app.finish();
});

it('leads to a payment that may still arrive also from the review in which it was signed again', async () => {
  const app = await openForm();
  const { press, confirm, stage, page } = app;
  const sign = async () => {
    await press('@send/review');
    for (const question of [/bc1q w508/, /0\.01 BTC/, /Send\?/]) await confirm(question);
  };
  const leave = async () => {
    await page.goBack();
    await page.getByText('Leave', { exact: true }).click();
    await app.id('@transaction-detail/status/pending').waitFor();
  };
  await sign();
  const server = stage.kestrix.chain('btc');
  server.will('*', 'err');
  await press('@review/send');
  await page.getByText('Got it').click();
  await leave();
  server.willBehave();
  await page.reload();

  await app.fillForm();
  await sign();
  await app.id('@review/send').waitFor();
  await leave();
  expect(app.getPaid()).toEqual([]);
  await app.finish();
});

/** Sends what is in the form, and has the server take it at once, but say so only later. */
async function sendSlowly() {
  const app = await openForm();
  const { press, confirm, stage, getPaid } = app;
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  stage.kestrix.chain('btc').will('pushTransaction', (honest) => late.then(() => honest), 1);
  await press('@send/review');
  for (const question of [/bc1q w508/, /0\.01 BTC/, /Send\?/]) await confirm(question);
  await press('@review/send');
  await expect.poll(getPaid).toEqual([1_000_000n]);
  return { ...app, answer };
}

it('leaves another app’s question open that came while a server was slow', async () => {
  const app = await sendSlowly();
  const { id, press, stage, page, answer } = app;
  stage.links.open(stage.foreignApp.write('address'));
  await id('@connect-popup/yes').waitFor();
  answer();
  await page.getByTestId('@transaction-detail/status/pending').waitFor({ state: 'attached' });
  await app.shot('send-under-question');
  await press('@connect-popup/no');
  await press('@connect-popup/back');
  await app.id('@transaction-detail/status/pending').waitFor();
  // The account is where the payment was begun.
  await page.getByLabel('Go back').filter({ visible: true }).last().click();
  await id('@account-detail/send').waitFor();
  await app.finish();
});

it('pays once, whether its user leaves a slow server or ends the app', async () => {
  const app = await sendSlowly();
  const { id, press, page, answer } = app;
  await page.goBack();
  await page.getByText('Your payment may still arrive').waitFor();
  await page.reload();
  answer();
  await app.fillForm();
  await press('@send/review');
  await id('@send/earlier/arrived').waitFor();
  expect(app.getPaid()).toEqual([1_000_000n]);
  await app.finish();
});

type Form = Awaited<ReturnType<typeof openForm>>;

it.each<[string, (app: Form) => Promise<unknown>, stillOpen?: string]>([
  ['types on', (app) => app.id('@send/amount-0').fill('0.02')],
  ['goes back', (app) => app.page.goBack()],
  [
    'chooses coins',
    async ({ page, press }) => {
      await press('@send/coin-control');
      await page.locator('[data-testid^="@send/utxo/"][data-testid*=":"]').first().click();
    },
    '@send/utxo/use',
  ],
])(
  'asks no device for a payment whose user %s before a slow network lets it',
  async (_, act, stillOpen) => {
    const app = await openForm();
    const { device, press, page, stage } = app;
    const asked = device.asked.length;
    await page.waitForFunction(() => document.body.textContent.includes('0.0100'));
    stage.delay((path) => (path.startsWith('/kestrix') ? 60_000 : 0));
    await press('@send/review');
    await page.waitForTimeout(500);
    await act(app);
    stage.delay();
    await page.waitForTimeout(1500);
    expect([device.asked.slice(asked), device.screen.kind]).toEqual([[], 'home']);
    // Nothing that ends late takes away what its user has opened since.
    if (stillOpen) expect(await app.id(stillOpen).isVisible()).toBe(true);
    await app.finish();
  },
);

it('follows the device that has the payment, also when another one is plugged in', async () => {
  const other = createDevice({ model: 'QE30', mnemonic: 'all '.repeat(12).trim() });
  const app = await openForm(other);
  const { id, press, confirm, page, stage } = app;
  await page.waitForFunction(() => document.body.textContent.includes('0.0100'));
  stage.delay((path) => (path.startsWith('/kestrix') ? 60_000 : 0));
  await press('@send/review');
  await page.waitForTimeout(500);
  other.plugIn();
  await page.waitForTimeout(1500);
  stage.delay();
  await id('@send/address-review').waitFor();
  await confirm(/bc1q w508/);
  await id('@send/outputs-review').waitFor();
  await app.finish();
});
