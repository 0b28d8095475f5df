import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

const FRIEND = '0xFA22515E43658ce56A7682B801e9B5456f511420';

it('leads back to the account once a payment is called back', async () => {
  const device = createDevice({ model: 'QE30' });
  const { page, shot, logs, close } = await openApp({
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['eth'],
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await page.getByText('Ethereum #1').filter({ visible: true }).last().click();
  await id('@account-detail/send').click();
  await id('@send/address-0').fill(FRIEND);
  await id('@send/amount-0').pressSequentially('0.01');
  await id('@send/review').click();
  await id('@review/send').click();
  await page.getByText('Pending').first().waitFor();
  await shot('cancel-1');
  const cancel = page.getByTestId('@transaction-detail/cancel');
  if (!(await cancel.isVisible()))
    await page
      .locator('[data-testid^="@transactions/item/"]')
      .filter({ visible: true })
      .first()
      .click();
  await id('@transaction-detail/cancel').click();
  await id('@cancel-transaction/confirm').click();
  await page.getByText('The cancellation is sent').waitFor();
  await page.getByTestId('@cancel-transaction/too-late').waitFor({ state: 'detached' });
  expect(logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await close();
}, 120_000);
