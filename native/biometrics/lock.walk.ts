import type { Touch } from '@velto-simulators/services';
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';

const setVisible = (page: Page, state: 'visible' | 'hidden') =>
  page.evaluate((visibilityState) => {
    Object.defineProperty(document, 'visibilityState', {
      value: visibilityState,
      configurable: true,
    });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

it('covers the app as soon as it is left, and until its user is back', async () => {
  const app = await openApp();
  const { page, stage } = app;
  const press = (testId: string) => page.getByTestId(testId).click();
  const touch = async (finger: Touch) => {
    await expect.poll(() => stage.fingerprint.isAsked).toBe(true);
    stage.fingerprint.touch(finger);
  };
  const overlay = page.getByTestId('@biometrics/overlay');
  const canReachScreens = () =>
    page.getByTestId('@app/screens').evaluate((screens) => screens.closest('[inert]') === null);

  await press('@onboarding/start');
  await press('@onboarding/analytics/decline');
  await press('@onboarding/biometrics/turn-on');
  await touch('right');
  await press('@onboarding/skipLocation');
  await page.getByTestId('@tabs/HomeStack').waitFor();
  expect(await overlay.count()).toBe(0);

  await setVisible(page, 'hidden');
  await overlay.waitFor();
  expect(await canReachScreens()).toBe(false);
  await app.shot('lock');
  await setVisible(page, 'visible');
  await touch('cancel');
  await page.getByTestId('@biometrics/authenticate').waitFor();
  await app.shot('lock-button');
  await press('@biometrics/authenticate');
  await touch('right');
  await overlay.waitFor({ state: 'detached' });
  expect(await canReachScreens()).toBe(true);

  await whenStored(page);
  await page.reload();
  await overlay.waitFor();
  expect(await canReachScreens()).toBe(false);
  await touch('right');
  await overlay.waitFor({ state: 'detached' });
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});
