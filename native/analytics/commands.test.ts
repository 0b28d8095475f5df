/*
 * Runs the analytics start thunk with a real queued client, a test store and a log service mounted
 * on a loopback server, and checks which reports arrive there. `start` plays one launch of the
 * app; `heard` waits for reports and then empties the shared list, so a check sees what came since
 * the one before. The server's address is written into the shared settings object before the
 * tests, and the old one is put back at the end.
 */
import { settings } from '@korvel/settings';
import {
  type AnalyticsState,
  analyticsActions,
  prepareAnalyticsReducer,
  QueuedAnalytics,
  selectAnalytics,
} from '@velto-common/analytics';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { createLogService } from '@velto-simulators/services';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { initAnalyticsThunk } from '.';

const { logHostUrl } = settings;
const log = createLogService();
let server: Loopback;
beforeAll(async () => {
  server = await startLoopback();
  server.mount('/logs', log.simulator);
  Object.assign(settings, { logHostUrl: `${server.url}/logs` });
});
beforeEach(() => void log.reports.splice(0));
afterAll(async () => {
  Object.assign(settings, { logHostUrl });
  await server.close();
});

/** A start of the app with what the last one stored. */
function start(stored?: AnalyticsState) {
  const client = new QueuedAnalytics({ version: '1.2.3', app: 'velto' });
  const { dispatch, getState } = createTestStore({
    reducers: { analytics: prepareAnalyticsReducer() },
    services: { analytics: client },
    preloadedState: stored && { analytics: { ...stored, sessionId: undefined } },
  });
  // Reported before the client knows the user's answer, so it has to wait. In the first test no
  // yes is stored and it does not arrive; in the second the stored yes lets it through.
  client.report({ type: 'app/early' });
  dispatch(initAnalyticsThunk());
  return { client, dispatch, getState: () => selectAnalytics(getState()) };
}

/** What arrived, once there was time for more than that. */
async function heard(number: number) {
  await vi.waitFor(() => expect(log.reports.length).toBeGreaterThanOrEqual(number));
  // `waitFor` proves just a lower bound, so this pause gives a surplus report time to land and
  // break the caller's `toEqual`. With `heard(0)` the first wait passes at once and the pause does
  // all the work.
  await new Promise((resolve) => setTimeout(resolve, 50));
  return log.reports.splice(0).map(({ path, query }) => ({
    path,
    type: query.get('c_type'),
    ids: [query.get('c_instance_id'), query.get('c_session_id')],
    permission: query.get('analyticsPermission'),
  }));
}

it('reports from the user’s yes to the user’s no, which is the last report', async () => {
  const { client, getState } = start();
  client.report({ type: 'app/unasked' });
  expect(getState()).toMatchObject({ enabled: false, confirmed: false });
  client.enable();
  expect(getState()).toMatchObject({ enabled: true, confirmed: true });
  const { instanceId, sessionId } = getState();
  expect([instanceId, sessionId]).toEqual(Array(2).fill(expect.stringMatching(/^.{10}$/)));
  const consent = {
    path: '/velto/log/mobile/develop.log',
    type: 'settings/data-permission',
    ids: [instanceId, sessionId],
    permission: 'true',
  };
  expect(await heard(1)).toEqual([consent]);

  client.disable();
  client.report({ type: 'app/late' });
  expect(await heard(1)).toEqual([{ ...consent, permission: 'false' }]);
  expect(getState()).toMatchObject({ enabled: false, confirmed: true });
});

it('keeps the install’s identity and the answer over a restart, in a new session', async () => {
  const first = start();
  first.client.enable();
  first.dispatch(analyticsActions.setCustomAnalyticsUrl(`${server.url}/logs/mine.log`));
  await heard(1);
  // The stored state goes in without its session id, so this start has to make its own. The custom
  // URL does stay, hence `/mine.log` below, and the permission is null there because `app/early`
  // has no payload.
  const second = start(first.getState());
  const { instanceId, sessionId } = second.getState();
  expect(instanceId).toBe(first.getState().instanceId);
  expect(sessionId).not.toBe(first.getState().sessionId);
  expect(await heard(1)).toEqual([
    { path: '/mine.log', type: 'app/early', ids: [instanceId, sessionId], permission: null },
  ]);

  second.client.disable();
  await heard(1);
  const third = start(second.getState());
  expect(third.getState()).toMatchObject({ instanceId, enabled: false, confirmed: true });
  expect(await heard(0)).toEqual([]);
});
