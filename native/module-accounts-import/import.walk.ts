import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const KEY =
  'zpub6rFR7y4Q2AijBEqTUquhVz398htDFrtymD9xYYfG1m4wAcvPhXNfE3EfH1r1ADqtfSdVCToUG868RvUUkgDKf31mGDtKsAYz2oz2AGutZYs';

it('lets nobody wait for a price, and leads back from a slow server', async () => {
  const { page, stage, logs, close } = await openApp({
    devices: [],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  const slowDown = (late: string) =>
    stage.delay((path, way) => (way === 'back' && path.startsWith(late) ? 1e6 : 0));
  await id('@tabs/AccountsStack').click();
  await id('@accounts/add').click();
  await id('@accounts/add/watch').click();
  await id('@networks/btc').click();
  await id('@accounts-import/input').fill(KEY);

  slowDown('/kestrix');
  await id('@accounts-import/submit').click();
  await id('@accounts-import/back').click();
  expect((await id('@accounts-import/input').inputValue()).replaceAll(' ', '')).toBe(KEY);
  stage.delay();
  slowDown('/services');
  await id('@accounts-import/submit').click();
  await id('@accounts-import/watch').click();
  await id('@account-detail/balance').waitFor();
  await id('@account-detail/balance').getByText('0.0455').first().waitFor();
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
});
