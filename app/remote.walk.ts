// What the maker hears from an installation, and what an installation hears from the maker.
import { openApp, whenStored } from '@velto-simulators/stage/testing';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own objects
declare const veltoServices: any;

const isReady = (page: Page) =>
  page.waitForFunction(() => veltoServices.store.getState().app.isAppReady);
const reload = async (page: Page) => {
  await whenStored(page);
  await page.reload();
  await isReady(page);
};

async function leaveOnboarding(page: Page, answer: 'allow' | 'decline') {
  await page.getByTestId('@onboarding/start').click();
  await page.getByTestId(`@onboarding/analytics/${answer}`).click();
  await page.getByTestId('@onboarding/biometrics/skip').click();
  await page.getByTestId('@onboarding/skipLocation').click();
  await page.getByTestId('@tabs/HomeStack').waitFor();
}

it('reports nothing before consent, the same install after a restart, and its end', async () => {
  const { page, stage, close } = await openApp();
  const heard = () =>
    stage.reports
      .splice(0)
      .map(({ query }) => ({
        type: query.get('c_type') ?? '',
        install: query.get('c_instance_id'),
        session: query.get('c_session_id'),
        permission: query.get('analyticsPermission'),
      }))
      .sort((a, b) => a.type.localeCompare(b.type));
  const use = () => page.evaluate(() => veltoServices.analytics.report({ type: 'used' }));
  await isReady(page);
  await use();
  await page.waitForTimeout(500);
  expect(heard()).toEqual([]);

  await leaveOnboarding(page, 'allow');
  await use();
  // On a busy machine it has told by now what comes after the start, too.
  const early = /^(app|onboarding|settings|trading|used)/;
  const hearStart = () =>
    stage.reports.filter(({ query }) => early.test(query.get('c_type') ?? ''));
  await expect.poll(() => hearStart().length).toBe(7);
  const reports = heard().filter(({ type }) => early.test(type));
  const consent = reports.find(({ type }) => type === 'settings/data-permission');
  const told = (type: string, permission: string | null = null) => ({
    ...consent,
    type,
    permission,
  });
  expect(reports).toEqual([
    ...Array(3).fill(told('app/screen-change')), // the two steps that were left, and home
    told('onboarding/completed', 'true'),
    told('settings/data-permission', 'true'),
    told('trading/country-selection'),
    told('used'),
  ]);

  await reload(page);
  await use();
  const find = async (wanted: string) => {
    const isTold = () => stage.reports.some(({ query }) => query.get('c_type') === wanted);
    await expect.poll(isTold).toBe(true);
    return heard().find(({ type }) => type === wanted);
  };
  const later = await find('used');
  expect(later?.install).toBe(consent?.install);
  expect(later?.session).not.toBe(consent?.session);

  await page.evaluate(() => veltoServices.analytics.disable());
  const end = await find('settings/data-permission');
  expect(end).toEqual({ ...later, type: consent?.type, permission: 'false' });
  await use();
  await reload(page);
  await use();
  await page.waitForTimeout(500);
  expect(heard()).toEqual([]);
  await close();
});

it('reports no more once the permission is taken back, on the very screen that asked for it', async () => {
  const { page, stage, close } = await openApp();
  const told = () => stage.reports.map(({ query }) => query.get('analyticsPermission'));
  await page.getByTestId('@onboarding/start').click();
  await page.getByTestId('@onboarding/analytics/allow').click();
  await page.getByTestId('@onboarding/biometrics/skip').waitFor();
  await page.goBack();
  await page.getByTestId('@onboarding/analytics/decline').click();
  await expect.poll(() => told().includes('false')).toBe(true);
  stage.reports.splice(0);
  await page.getByTestId('@onboarding/biometrics/skip').click();
  await page.getByTestId('@onboarding/skipLocation').click();
  await page.getByTestId('@tabs/HomeStack').waitFor();
  await page.waitForTimeout(500);
  expect(stage.reports).toEqual([]);
  await close();
});

const OFF = ['earn.dashboard.staking', 'earn.dashboard.yield'];
const published = [
  {
    conditions: [],
    message: { id: 'stop', category: 'killswitch', content: { en: 'Please update Velto' } },
  },
  {
    conditions: [],
    message: {
      id: 'no-earn',
      category: 'feature',
      content: { en: 'Back soon' },
      feature: OFF.map((domain) => ({ domain, flag: false })),
    },
  },
];

const news = {
  conditions: [],
  message: {
    id: 'news',
    category: 'banner',
    variant: 'constructor', // no variant that this version knows
    dismissible: true,
    content: { en: 'Velto speaks nine languages' },
    cta: { action: 'external-link', link: 'https://korvel.example', label: { en: 'Read more' } },
  },
};

it('obeys a kill switch and a switched-off feature, also after a restart without network', async () => {
  const { page, context, stage, close } = await openApp();
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  const hasLookedForDevices = () => asked.splice(0).some((path) => path.startsWith('/bridge'));
  await leaveOnboarding(page, 'decline');
  const earn = page.getByTestId('@tabs/EarnStack');
  expect(await earn.count()).toBe(1);
  await expect.poll(hasLookedForDevices).toBe(true);

  // The app runs on: it asks again when the network is back.
  stage.messages.publish({ messages: published });
  await context.setOffline(true);
  await page.getByTestId('@banner/offline').waitFor();
  await context.setOffline(false);
  await earn.waitFor({ state: 'detached' });
  const stopped = page.getByTestId('@message-system/killswitch');
  await stopped.getByText('Please update Velto').waitFor();
  const screens = page.getByTestId('@app/screens');
  expect(await screens.evaluate((element) => element.closest('[inert]') !== null)).toBe(true);

  await page.route(/\/(services|bridge|kestrix)\//, (route) => route.abort());
  await reload(page);
  await page.getByTestId('@tabs/HomeStack').waitFor();
  asked.length = 0;
  await reload(page);
  await page.waitForTimeout(500);
  expect(await earn.count()).toBe(0);
  expect(hasLookedForDevices()).toBe(false);

  await page.unrouteAll();
  stage.messages.publish({ messages: [news] });
  await reload(page);
  await earn.waitFor();
  expect(await stopped.count()).toBe(0);
  await page.getByRole('link', { name: 'Read more' }).waitFor();
  await page.getByText('Close', { exact: true }).click();
  await page.getByText('Velto speaks nine languages').waitFor({ state: 'detached' });
  // The start that was stopped goes on by itself: nobody has to restart the app.
  await expect.poll(hasLookedForDevices).toBe(true);
  await close();
});
