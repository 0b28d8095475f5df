import { createThunk } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { expect, it } from 'vitest';
import { logsMiddleware, logsSlice } from '.';
import { addLog } from './logsSlice';

const start = () =>
  createTestStore({
    reducers: { logs: logsSlice.reducer },
    middlewares: () => [logsMiddleware],
  });

it('keeps the last 200 entries, with the time of each in GMT', () => {
  const store = start();
  for (let index = 0; index <= 200; index++) store.dispatch(addLog({ type: 'x', payload: index }));
  const { logEntries } = store.getState().logs;
  expect([logEntries.length, logEntries[0]?.payload, logEntries[199]?.payload]).toEqual([
    200, 1, 200,
  ]);
  expect(logEntries[0]?.datetime).toMatch(/^\w{3}, \d\d \w{3} \d{4} \d\d:\d\d:\d\d GMT$/);
});

it('lets listed fields in, and of a failed command only the kind of its error', async () => {
  const store = start();
  const unlock = createThunk('device/unlock', (pin: string) => {
    throw new TypeError(`wrong PIN ${pin}`);
  });
  store.dispatch({ type: 'device/secretTyped', payload: 'PIN 1234' });
  store.dispatch({
    type: '@common/in-app-notifications/addToast',
    payload: { type: 'error', error: 'PIN 1234' },
  });
  const features = { internal_model: 'QF30', major_version: 2, minor_version: 9, label: '1234' };
  store.dispatch({ type: 'device-connect', payload: { device: { id: '1234', features } } });
  await store.dispatch(unlock('1234'));
  const { logEntries } = store.getState().logs;
  expect(logEntries.map(({ type, payload }) => [type, payload])).toEqual([
    ['@common/in-app-notifications/addToast', { type: 'error' }],
    ['device-connect', { model: 'QF30', firmware: '2.9', mode: undefined }],
    ['device/unlock/rejected', { name: 'TypeError', code: undefined }],
  ]);
  expect(JSON.stringify(logEntries)).not.toContain('1234');
});
