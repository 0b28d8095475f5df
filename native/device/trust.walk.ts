import { createDevice, type SimulatedDevice } from '@velto-simulators/device';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

type App = Awaited<ReturnType<typeof openApp>>;

async function startWith(device: SimulatedDevice): Promise<App> {
  const app = await openApp({ devices: [device] });
  for (const id of ['start', 'analytics/decline', 'biometrics/skip', 'skipLocation'])
    await app.page.getByTestId(`@onboarding/${id}`).click();
  await app.page.getByTestId('@tabs/HomeStack').waitFor();
  return app;
}

const uncaught = ({ logs }: App) => logs.filter((line) => line.startsWith('uncaught'));

it('warns of firmware that nobody released, also after a reload', async () => {
  const device = createDevice({ model: 'QE30' });
  for (let answer = 0; answer < 40; answer++)
    device.willFalsify('Features', (features) => ({ ...features, revision: 'ff'.repeat(20) }));
  const app = await startWith(device);
  const banner = app.page.getByTestId('@banner/device-danger');
  device.plugIn();
  await app.page.getByTestId('@device-compromised').waitFor();
  await expect.poll(() => app.page.getByText('Looking for your accounts').count()).toBe(0);
  await whenStored(app.page);
  device.unplug();
  await app.page.reload();
  await banner.waitFor();
  expect(uncaught(app)).toEqual([]);
  await app.close();
});

it('says what to do with a device that it cannot work with', async () => {
  const device = createDevice({ model: 'QA10', mnemonic: null });
  const app = await startWith(device);
  device.plugIn();
  const alert = app.page.getByTestId('@device/errors/alert/no-seed/firmware');
  await alert.waitFor();
  await app.shot('no-seed');
  device.unplug();
  await alert.waitFor({ state: 'detached' });

  device.plugIn();
  await alert.waitFor();
  await app.page.mouse.click(195, 40);
  await alert.waitFor({ state: 'detached' });
  const browser = app.context.waitForEvent('page');
  await app.page.getByTestId('@home/next-step').click();
  await browser;
  expect(uncaught(app)).toEqual([]);
  await app.close();
});

it('checks the firmware as soon as its releases can be read, and calls no phone offline meanwhile', async () => {
  const device = createDevice({ model: 'QE30' });
  const app = await startWith(device);
  const releases = '**/firmware/**';
  await app.page.route(releases, (route) => route.abort());
  device.plugIn();
  const banner = app.page.getByTestId('@banner/offline');
  await banner.getByText('could not be checked').waitFor();
  await app.page.unroute(releases);
  await banner.waitFor({ state: 'detached' });
  expect(await app.page.getByTestId('@banner/device-danger').count()).toBe(0);
  await app.close();
});
