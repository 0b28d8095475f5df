/*
 * Drives the app in a browser page with simulated devices and checks what the asset screen shows
 * once its wallet is forgotten or another wallet takes its place. Each walk opens the app, plugs
 * devices in and out, and reads the visible balance; the eject helper changes the store from
 * inside the page.
 */
import type { KorvelDevice } from '@velto-common/wallet-types';
import { createDevice } from '@velto-simulators/device';
import { layOutHome } from '@velto-simulators/stage';
import { openApp } from '@velto-simulators/stage/testing';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoServices: any;

const eject = (page: Page) =>
  page.evaluate(() => {
    // This function runs inside the page: it reaches the page's globals, but no value from this
    // module.
    const { store } = veltoServices;
    // The wallet is found by its connection, so a walk has to eject first and unplug afterwards.
    const device = store.getState().device.devices.find((one: KorvelDevice) => one.connected);
    store.dispatch({
      type: '@common/device/setRememberDevice',
      payload: { device, remember: false },
    });
  });

it('says of no asset that it is gone while its wallet is ejected, and shows it again with the device', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, shot, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['eth'],
    before: async (_, stage) => {
      stage.messages.publish(layOutHome('B'));
    },
  });
  device.plugIn();
  await page.getByTestId('@asset/eth').click();
  const balance = page.getByTestId('@asset/balance').filter({ visible: true });
  // Without whitespace, the match and the comparison below do not depend on how the amount is
  // spaced or broken into lines.
  const read = async () => (await balance.innerText()).replace(/\s/g, '');
  await balance.waitFor();
  const before = await read();
  expect(before).not.toMatch(/^0ETH/);
  await eject(page);
  device.unplug();
  await page.getByTestId('@asset/missing').getByText('Connect the device').waitFor();
  expect(await balance.count()).toBe(0);
  await shot('asset-ejected');
  device.plugIn();
  await expect.poll(read).toBe(before);
  await close();
});

it('leaves an asset when another wallet takes the place of its own', async () => {
  const device = createDevice({ model: 'QE30' });
  // Another seed gives the second device a wallet of its own, whose ether row on the home screen
  // reads $0.00.
  const mnemonic = 'all all all all all all all all all all all all';
  const other = createDevice({ model: 'QE30', mnemonic });
  const { page, close } = await openApp({
    devices: [device, other],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['eth'],
  });
  device.plugIn();
  await page.getByTestId('@home/asset/eth').click();
  const balance = page.getByTestId('@asset/balance').filter({ visible: true });
  await balance.getByText('2').first().waitFor();
  other.plugIn();
  const home = page.getByTestId('@home/asset/eth');
  // A count does not wait for anything, so the row of the other wallet has to be there before the
  // balances are counted.
  await home.filter({ hasText: '$0.00' }).waitFor();
  expect(await balance.count()).toBe(0);

  // An ejected wallet leaves the page to one that is remembered.
  other.unplug();
  device.unplug();
  device.plugIn();
  await home.filter({ hasText: '2.00 ETH' }).click();
  await balance.getByText('2').first().waitFor();
  await eject(page);
  device.unplug();
  await home.filter({ hasText: '$0.00' }).waitFor();
  expect(await balance.count()).toBe(0);
  await close();
});
