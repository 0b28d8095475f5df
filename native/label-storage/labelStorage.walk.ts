import { selectDevices } from '@velto-common/device';
import { createDevice } from '@velto-simulators/device';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

const DEV_TOOLS = 'korvelVelto-app-unecrypted-storage\\isDevUtilsScreenVisible';

/** What the labels' screens do, on a wallet with one account. */
const labelsOf = (page: Page) => ({
  turnOn: () =>
    page.evaluate(() => {
      const [{ deviceState: deviceStaticSessionId }] =
        veltoServices.store.getState().wallet.accounts;
      return veltoServices.veltoSync.turnOnVeltoSync({ deviceStaticSessionId });
    }),
  writeAndTurnOff: (label: string) =>
    page.evaluate(async (text) => {
      const [{ deviceState, key }] = veltoServices.store.getState().wallet.accounts;
      const data = { deviceStaticSessionId: deviceState, accountKey: key, label: text };
      await veltoServices.veltoSync.labeling.updateAccountLabel(data);
      await veltoServices.veltoSync.turnOffVeltoSync();
    }, label),
  write: (label: string) =>
    page.evaluate((text) => {
      const [{ deviceState, key }] = veltoServices.store.getState().wallet.accounts;
      const data = { deviceStaticSessionId: deviceState, accountKey: key, label: text };
      return veltoServices.veltoSync.labeling.updateAccountLabel(data);
    }, label),
  see: (labels: string[]) =>
    expect
      .poll(async () => {
        const state = await page.evaluate(() => veltoServices.store.getState().veltoSyncData);
        const wallets = Object.values(state.wallets) as { accounts: object }[];
        return wallets.flatMap(({ accounts }) =>
          Object.values(accounts).map(({ label }: { label: string }) => label),
        );
      })
      .toEqual(labels),
});

/** All files that the browser keeps for the page, as one text. */
const readDisk = (page: Page): Promise<string> =>
  page.evaluate(`(async () => {
    const read = async (folder) => {
      let text = '';
      for await (const [name, entry] of folder.entries())
        text += name + (entry.kind === 'directory'
          ? await read(entry)
          : new TextDecoder('latin1').decode(await (await entry.getFile()).arrayBuffer()));
      return text;
    };
    return read(await navigator.storage.getDirectory());
  })()`);

it('keeps labels unreadable, for all windows of the browser, until the wallet is forgotten', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, context, stage, logs, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
  });
  const workers: string[] = [];
  page.on('worker', (worker) => workers.push(worker.url()));
  device.plugIn();
  await page.waitForFunction(() => veltoServices.store.getState().wallet.accounts.length > 0);
  await page.waitForFunction(() =>
    veltoServices.store
      .getState()
      .device.devices.some(({ discovered }: { discovered?: boolean }) => discovered),
  );
  expect(workers).toEqual([]);

  const first = labelsOf(page);
  await first.turnOn();
  await first.write('Savings');
  await first.see(['Savings']);
  expect(workers).toHaveLength(1);
  let disk = '';
  const read = async () => {
    // A file can't be read while it is written.
    disk = await readDisk(page).catch(() => '');
    return disk;
  };
  await expect.poll(read).toContain('korvel-velto-v9');
  expect(disk).not.toMatch(/Savings|zpub|SQLite/);

  stage.labels.relay.isDown = true;
  stage.labels.relay.restart();
  await first.writeAndTurnOff('Only here');
  await first.see([]);
  await first.turnOn();
  await first.see(['Only here']);
  stage.labels.relay.isDown = false;

  await whenStored(page);
  const window = await context.newPage();
  await window.goto(stage.url);
  const second = labelsOf(window);
  await second.see(['Only here']);
  await second.write('Of the second');
  await first.see(['Of the second']);
  await page.close();
  await second.write('Left alone');
  await second.see(['Left alone']);

  const state = await window.evaluate(() => veltoServices.store.getState());
  for (const entry of selectDevices(state).filter(({ discovered }) => discovered))
    await window.evaluate(
      (forgotten) =>
        veltoServices.store.dispatch({
          type: '@common/device/forgetDevice',
          payload: { device: forgotten },
        }),
      entry as object,
    );
  await second.see([]);
  await expect.poll(() => readDisk(window)).toBe('');
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});

it('leaves no labels when all data is wiped', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
    before: async (page) => {
      await page.addInitScript((key) => localStorage.setItem(key, '"true"'), DEV_TOOLS);
    },
  });
  device.plugIn();
  await page.waitForFunction(() => veltoServices.store.getState().wallet.accounts.length > 0);
  const labels = labelsOf(page);
  await labels.turnOn();
  await labels.write('Savings');
  await labels.see(['Savings']);
  const listFiles = () =>
    page.evaluate(`(async () => {
      const names = [];
      for await (const name of (await navigator.storage.getDirectory()).keys()) names.push(name);
      return names;
    })()`);
  expect(await listFiles()).toHaveLength(1);
  await page.getByTestId('@tabs/Settings').click();
  await page.getByTestId('@settings/SettingsDevUtils').click();
  await page.getByTestId('@dev-utils/wipe').click();
  await expect.poll(listFiles).toEqual([]);
  await close();
});
