/*
 * Sends feedback through the real thunk to a simulated service on a loopback server, then looks at
 * what arrived and which toasts were shown. Service and server are shared by all cases, so their
 * order matters: the first case reads the first request received, and the last one shuts the
 * server down.
 */
import { settings } from '@korvel/settings';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { createNotificationsReducer } from '@velto-common/toast-notifications';
import { startLoopback } from '@velto-simulators/loopback';
import { createFeedbackService } from '@velto-simulators/services';
import { afterAll, expect, it, vi } from 'vitest';

const service = createFeedbackService();
const loopback = await startLoopback();
loopback.mount('/data/velto', service.simulator);
// The feedback address is put together when its module loads. The setting must therefore be in
// place first, which is why the modules are imported dynamically below.
Object.assign(settings, { dataHostUrl: `${loopback.url}/data` });
const { buildUserFeedbackData, sendFeedbackThunk } = await import('.');
const { getFeedbackUrl } = await import('./sendFeedback');
afterAll(() => loopback.close());

const start = () =>
  createTestStore({ reducers: { notifications: createNotificationsReducer().reducer } });
const toasts = (store: ReturnType<typeof start>) =>
  store.getState().notifications.map(({ type }) => type);

it('sends what was said, and the facts about app and device', async () => {
  const store = start();
  const payload = {
    rating: 5,
    description: '',
    context: null,
    isTest: false,
    activeExperimentsWithVariants: ['a:1', 'b:2'],
    ...buildUserFeedbackData(),
  };
  await store.dispatch(sendFeedbackThunk({ type: 'SUGGESTION', payload })).unwrap();
  // The mount path is cut off, and a build that is not codesigned writes to the develop log.
  expect(service.received).toMatchObject([{ path: '/feedback/develop.log' }]);
  const { fields } = service.received[0] as (typeof service.received)[0];
  expect(fields).toMatchObject({
    rating: '5',
    description: '',
    isTest: 'false',
    activeExperimentsWithVariants: 'a:1,b:2',
    firmware_version: '',
    firmware_revision: '',
    firmware_type: '',
  });
  // A null value is dropped, while the empty description above is sent.
  expect(Object.keys(fields)).not.toContain('context');
  // Without a device the model is left out, whereas the firmware fields are there but empty.
  expect(Object.keys(fields)).not.toContain('device_model');
  expect(getFeedbackUrl('BUG')).toContain('/velto/bugs/');
  // Only the exact 'BUG' leads to the log for bugs.
  expect(getFeedbackUrl('bug')).toContain('/velto/feedback/');
  expect(toasts(store)).toEqual(['user-feedback-send-success']);
});

it.each([[500], [404], ['no answer']])('does not call feedback sent after %s', async (answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const store = start();
  // Closing the server leaves nobody to answer, so this row must stay the last in the table.
  if (typeof answer === 'number') service.status = answer;
  else await loopback.close();
  const result = await store.dispatch(sendFeedbackThunk({ type: 'SUGGESTION', payload: {} }));
  expect(result.payload).toBe('Failed to send feedback');
  expect(toasts(store)).toEqual(['user-feedback-send-error']);
});
