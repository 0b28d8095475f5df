import { walletSettingsInitialState } from '@velto-common/wallet-settings';
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoServices: any;

it('adds an account once, and none after its user has left a slow search', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, stage, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc', 'eth'],
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const add = async (symbol = 'eth') => {
    await id('@accounts/add').click();
    await id('@accounts/add/device').click();
    await id(`@networks/${symbol}`).click();
  };
  const countShown = () =>
    page.evaluate(() => {
      const { accounts } = veltoServices.store.getState().wallet;
      return accounts.filter(({ visible }: { visible: boolean }) => visible).length;
    });
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await id('@accounts-list/eth/normal/0').waitFor();
  // The search has found the second one already, and only shows it.
  await add();
  await page.getByText('Ethereum #2').last().waitFor();
  await page.goBack();

  stage.delay((path, way) => (way === 'back' && path === '/kestrix/eth' ? 1e6 : 0));
  await add();
  await id('@add-account/adding').waitFor();
  await page.getByLabel('Go back').last().click();
  await id('@accounts-list/eth/normal/1').waitFor();
  stage.delay();
  // The device is free again once the answers are there: another account waits for it.
  await add();
  await page.getByText('Ethereum #3').last().waitFor();
  expect(await countShown()).toBe(4);
  await page.goBack();

  await add('btc');
  await id('@add-account/add-normal').dblclick();
  await page.getByText('Bitcoin #2').last().waitFor();
  await page.waitForTimeout(500);
  expect(await page.getByTestId('@add-account/alert/anotherEmptyAccount').count()).toBe(0);
  expect(await countShown()).toBe(5);
  await page.goBack();

  // Without its device no search ends.
  stage.delay((path, way) => (way === 'back' && path.startsWith('/ripple') ? 1e6 : 0));
  await add('xrp');
  await id('@add-account/searching').waitFor();
  await page.waitForTimeout(1000);
  device.unplug();
  await page.getByText('Connect your Korvel').last().waitFor();
  await id('@networks/xrp').waitFor();
  await close();
});

it('calls no account unused that could not be read', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, stage, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['ltc'],
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  stage.kestrix.chain('ltc').will('getAccountInfo', 'err');
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await id('@accounts-list/ltc/normal/0').filter({ hasText: 'Not loaded' }).waitFor();
  await id('@accounts/add').click();
  await id('@accounts/add/device').click();
  await id('@networks/ltc').click();
  await id('@add-account/add-normal').click();
  await id('@add-account/alert/unreadAccount')
    .getByText('Your Litecoin couldn’t be read')
    .waitFor();
  await close();
});

it('adds no account to a wallet that was ejected meanwhile, and finds its others again', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, stage, close } = await openApp({
    devices: [device],
    preloadedState: {
      appSettings: { isOnboardingFinished: true },
      wallet: {
        settings: {
          ...walletSettingsInitialState,
          ...{ isAutoEjectAsked: true, isAutoEjectEnabled: true, enabledNetworks: ['eth'] },
        },
      },
    },
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const add = async () => {
    await id('@accounts/add').click();
    await id('@accounts/add/device').click();
    await id('@networks/eth').click();
  };
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await id('@accounts-list/eth/normal/0').waitFor();
  await add();
  await page.getByText('Ethereum #2').last().waitFor();
  await page.goBack();
  stage.delay((path, way) => (way === 'back' && path === '/kestrix/eth' ? 1e6 : 0));
  await add();
  await id('@add-account/adding').waitFor();
  await page.waitForTimeout(1500); // by then the device has named its address
  device.unplug();
  await page.waitForFunction(() => veltoServices.store.getState().wallet.accounts.length === 0);
  stage.delay();
  await id('@add-account/alert/generalError').getByRole('button').click();
  await page.goBack();
  device.plugIn();
  await id('@accounts-list/eth/normal/0').filter({ hasText: '2.00 ETH' }).waitFor();
  await close();
});
