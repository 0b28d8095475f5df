/*
 * Drives the app against a simulated device that has no backup. The reminder must stay after it
 * was put off, the entry to the backup check must be absent until the backup is made, and the
 * banner must then be gone.
 */
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('reminds of a missing backup for as long as there is none, and lets it be made and then checked', async () => {
  const device = createDevice({ model: 'QE30', backup: 'needed' });
  const { page, logs, close } = await openApp({
    devices: [device],
    networks: ['btc'],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
  });
  // A stack can keep covered screens mounted, so an id may also match elements that aren't on
  // display.
  const visible = (id: string) => page.getByTestId(id).filter({ visible: true });
  const press = (id: string) => visible(id).click();
  device.plugIn();
  await press('@backup-not-set/later');
  await page.getByTestId('@home/asset/btc').waitFor();
  await visible('@banner/backup-required').waitFor();
  await press('@device-manager/switch');
  await press('@device-manager/device-settings-button');
  await press('@device-backupAndPassphrase/redirectToBackupAndPassphraseScreen');
  expect(await visible('@device-check-backup/redirectToDeviceCheckBackupScreen').count()).toBe(0);
  await press('@device-settings/make-backup');
  await visible('@device-check-backup/redirectToDeviceCheckBackupScreen').waitFor();
  expect(device.state.backup).toBe('done');
  await page.goBack();
  // Counts hidden matches too, unlike visible, so a banner left on a covered screen would fail the
  // test.
  expect(await page.getByTestId('@banner/backup-required').count()).toBe(0);
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
