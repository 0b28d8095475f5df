import { walletSettingsInitialState } from '@velto-common/wallet-settings';
import { getBluetoothId } from '@velto-simulators/bluetooth';
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any, veltoNavigation: any;

/** What the app has read from devices over the air. */
const readWirelessDevices = () =>
  veltoServices.store
    .getState()
    .device.devices.filter(
      // biome-ignore lint/suspicious/noExplicitAny: a device of any kind
      ({ connected, descriptor }: any) => connected && descriptor?.apiType === 'bluetooth',
    )
    // biome-ignore lint/suspicious/noExplicitAny: a device of any kind
    .map(({ features }: any) => features?.device_id);

it('finds a wireless device, pairs with it and reads it', async () => {
  const device = createDevice({ model: 'QF30', unitColor: 3 });
  const app = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  const { page } = app;
  await page.getByRole('button', { name: 'Connect', exact: true }).click();
  await page.getByTestId('@connect-device/bluetooth').click();

  const connect = page.getByRole('button', { name: 'Connect', exact: true });
  await page.getByText('Night blue').waitFor();
  expect(await connect.count()).toBe(1);
  await connect.click();
  await page.getByText('are not paired').waitFor();
  await app.shot('bluetooth-not-paired');

  // Paired long ago, and forgotten by the device since.
  app.stage.bluetooth.phone?.pairings.add(getBluetoothId(device));
  await connect.click();
  await page.getByText('Remove your Korvel from your phone').waitFor();
  await app.shot('bluetooth-system-unpairing');
  const opened = app.context.waitForEvent('page');
  await page.getByRole('button', { name: 'Open Bluetooth settings' }).click();
  const phoneSettings = await opened;
  await phoneSettings.getByRole('button', { name: 'Forget' }).click();
  await phoneSettings.getByText('None').waitFor();
  await phoneSettings.close();
  const removed = page.getByRole('button', { name: 'I have removed it' });
  await expect.poll(() => removed.count()).toBe(1); // once the closed sheet has left the screen
  await removed.click();

  device.openForPairing();
  await connect.click();
  await page.getByRole('button', { name: 'Pairing' }).waitFor();
  await app.shot('bluetooth-pairing');
  await page.getByRole('button', { name: 'Connected' }).waitFor();
  await page.getByTestId('@khp/code-input').waitFor();
  await app.shot('bluetooth-code');
  await page.getByTestId('@khp/code-input').fill(device.pairingCode ?? '');
  await expect.poll(() => page.evaluate(readWirelessDevices)).toEqual([device.state.deviceId]);
  await app.shot('bluetooth-home');

  await page.getByText('No, thanks').click();
  await page.getByTestId('@home/total').waitFor();
  await page.evaluate(() =>
    veltoNavigation.navigate('AuthorizeDeviceStack', { screen: 'RemoveBluetoothDevice' }),
  );
  await page.getByRole('button', { name: 'Remove' }).click();
  await expect.poll(() => device.isPluggedIn).toBe(false);
  await connect.waitFor(); // and nobody takes it back unasked

  // Left open elsewhere, the phone's own half of an unpairing is asked for at home.
  await page.evaluate(() =>
    veltoServices.store.dispatch({
      type: '@velto/bluetooth/set-is-device-os-unpairing-required',
      payload: { isDeviceOsUnpairingRequired: true },
    }),
  );
  await page.getByLabel('Go back').click();
  await removed.waitFor();
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});

it.each([
  ['when something needs it', {}, false],
  ['when something needs it, though its wallet is forgotten', {}, true],
  ['while it is set up', { mnemonic: null }, false],
])('takes a device back whose link was lost, %s', async (_, state, isAutoEjectEnabled) => {
  const device = createDevice({ model: 'QF30', ...state });
  const { page, stage, close } = await openApp({
    devices: [device],
    preloadedState: {
      appSettings: { isOnboardingFinished: true },
      wallet: { settings: { ...walletSettingsInitialState, isAutoEjectEnabled } },
    },
  });
  device.openForPairing();
  const connect = page.getByRole('button', { name: 'Connect', exact: true });
  await connect.click();
  await page.getByTestId('@connect-device/bluetooth').click();
  await connect.click();
  await page.getByTestId('@khp/code-input').waitFor();
  await page.getByTestId('@khp/code-input').fill(device.pairingCode ?? '');
  const isSetUp = device.state.mnemonic !== null;
  if (isSetUp) await page.getByText('No, thanks').click();
  await page.getByText(isSetUp ? 'Your coins' : 'Set up your Korvel').waitFor();
  await expect.poll(() => page.evaluate(readWirelessDevices)).toEqual([device.state.deviceId]);
  await stage.bluetooth.phone?.cancelDeviceConnection(getBluetoothId(device));
  await expect.poll(() => page.evaluate(readWirelessDevices)).toEqual([]);
  if (isSetUp)
    await page.evaluate(() =>
      veltoNavigation.navigate('AuthorizeDeviceStack', { screen: 'DeviceConnectionGuard' }),
    );
  else await page.getByRole('button', { name: 'Connect again' }).click();
  await expect.poll(() => device.isPluggedIn).toBe(true);
  await close();
});
