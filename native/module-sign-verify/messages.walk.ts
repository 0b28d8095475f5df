import { createDevice, type SimulatedDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoNavigation: any;
// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoServices: any;

/** The forms of a bitcoin account, with a message to sign. */
async function openForms(others: readonly SimulatedDevice[] = [], locale = 'en-US') {
  const device = createDevice({ model: 'QE30', user: 'waits' });
  const app = await openApp({
    devices: [device, ...others],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
    locale,
  });
  const { page } = app;
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  device.plugIn();
  await page.waitForFunction(() =>
    veltoServices.store
      .getState()
      .device.devices.some(({ discovered }: { discovered?: boolean }) => discovered),
  );
  await page.evaluate(() => {
    const [{ key: accountKey }] = veltoServices.store.getState().wallet.accounts;
    veltoNavigation.navigate('SignAndVerify', { accountKey });
  });
  const message = id('@signVerify/sign/message');
  await message.fill('I own this');
  return { ...app, device, id, message, sign: () => id('@signVerify/sign/submit').click() };
}

it('leaves the message to its user who has gone back from a slow device, and signs it then', async () => {
  const { page, device, id, message, sign, close } = await openForms();
  device.willTakeTime(() => 1000);
  await sign();
  await page.waitForTimeout(1000);
  await page.goBack();
  await message.waitFor();
  await page.waitForTimeout(4000);
  expect(await message.inputValue()).toBe('I own this');
  device.willTakeTime(() => 0);
  await sign();
  await expect.poll(() => JSON.stringify(device.screen)).toContain('I own this');
  device.pressYes();
  await id('@signVerify/sign-success').waitFor();
  await close();
});

it('signs once what was begun, left at once and begun again', async () => {
  const { page, device, id, message, sign, close } = await openForms();
  await sign();
  await message.waitFor({ state: 'hidden' });
  await page.goBack();
  await message.fill('I own that');
  await sign();
  await expect.poll(() => device.screen.kind).toBe('confirm');
  expect(JSON.stringify(device.screen)).toContain('I own that');
  device.pressYes();
  await id('@signVerify/sign-success').waitFor();
  expect(device.asked).toEqual(['sign_message']);
  await close();
});

it('blames no device that was busy when its user gave up', async () => {
  const { page, message, sign, close } = await openForms();
  await page.evaluate(() => void veltoServices.requestDeviceAccess(() => new Promise(() => {})));
  await sign();
  await message.waitFor({ state: 'hidden' });
  await page.getByLabel('Go back').filter({ visible: true }).last().click();
  await message.waitFor();
  await page.waitForTimeout(500);
  expect(await page.getByTestId('@signVerify/device-failed').count()).toBe(0);
  await close();
});

it('asks for the device of the account when another one is connected', async () => {
  const other = createDevice({ model: 'QE30', mnemonic: 'all '.repeat(12).trim(), label: 'Other' });
  const { page, device, id, sign, close } = await openForms([other]);
  device.unplug();
  other.plugIn();
  await page.waitForFunction(() =>
    veltoServices.store
      .getState()
      .device.devices.some(
        ({ features }: { features?: { label?: string } }) => features?.label === 'Other',
      ),
  );
  await sign();
  await page.getByText('Connect “My Korvel”').waitFor();
  other.unplug();
  device.plugIn();
  await expect.poll(() => JSON.stringify(device.screen)).toContain('I own this');
  device.pressYes();
  await id('@signVerify/sign-success').waitFor();
  expect(other.asked).toEqual([]);
  await close();
});

it('says in the language of its user that the device was unplugged', async () => {
  const { page, device, message, sign, close } = await openForms([], 'es-ES');
  await sign();
  await expect.poll(() => device.screen.kind).toBe('confirm');
  device.unplug();
  await page.getByText('El dispositivo se ha desconectado.').waitFor();
  expect(await message.inputValue()).toBe('I own this');
  await close();
});
