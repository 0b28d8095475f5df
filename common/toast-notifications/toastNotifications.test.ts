import { createTestStore } from '@velto-common/redux-utils/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import {
  addToastOnceThunk,
  createNotificationsReducer,
  getSeenAndUnseenNotifications,
  notificationsActions,
  selectIsEarnTransactionConfirmationNotified,
  selectNotifications,
} from '.';
import { removeAccountEventsThunk } from './commands';
import { addEvent, addToast } from './notificationsSlice';
import {
  selectHasUnseenTransactionNotifications,
  selectVisibleNotificationsByType,
} from './selectors';

const payment = { descriptor: 'xpub', symbol: 'btc', txid: 'aa' };
const start = () =>
  createTestStore({ reducers: { notifications: createNotificationsReducer().reducer } });
let store = start();
const notifications = () => selectNotifications(store.getState());

beforeEach(() => {
  vi.useFakeTimers({ now: 1000 });
  store = start();
  return () => vi.useRealTimers();
});

it('puts the newest first, toasts seen and events unseen, and lets the caller overrule', () => {
  store.dispatch(addToast({ type: 'error', error: 'no' }));
  store.dispatch(addEvent({ type: 'raw-tx-sent', ...payment, id: 7 }));
  expect(notifications()).toEqual([
    { type: 'raw-tx-sent', ...payment, context: 'event', id: 7 },
    { type: 'error', error: 'no', context: 'toast', id: 1000, seen: true },
  ]);
});

it('acts on the newer of two with the same id', () => {
  store.dispatch(addToast({ type: 'error', error: 'older' }));
  store.dispatch(addToast({ type: 'error', error: 'newer' }));
  store.dispatch(notificationsActions.close(1000));
  expect(notifications().map(({ closed }) => closed)).toEqual([true, undefined]);
  const [newer] = notifications();
  store.dispatch(notificationsActions.remove(newer!));
  expect(notifications()).toMatchObject([{ error: 'older' }]);
  store.dispatch(notificationsActions.remove({ ...newer!, id: 1 }));
  expect(notifications()).toHaveLength(1);
});

it('shows a toast of a kind once, until it is closed', async () => {
  const toast = { type: 'velto-sync-keys-error' } as const;
  await store.dispatch(addToastOnceThunk(toast));
  await store.dispatch(addToastOnceThunk(toast));
  expect(notifications()).toHaveLength(1);
  store.dispatch(notificationsActions.close(1000));
  await store.dispatch(addToastOnceThunk(toast));
  expect(notifications()).toHaveLength(2);
  expect(selectVisibleNotificationsByType(store.getState(), toast.type)).toHaveLength(1);
});

it('forgets what was told about an account or a transaction', async () => {
  store.dispatch(addEvent({ type: 'tx-received', ...payment, id: 1 }));
  store.dispatch(
    addEvent({ type: 'tx-received', ...payment, descriptor: 'other', txid: 'bb', id: 2 }),
  );
  store.dispatch(addToast({ type: 'error', error: 'stays' }));
  await store.dispatch(removeAccountEventsThunk('unknown'));
  expect(store.actions.some(notificationsActions.remove.match)).toBe(false);
  await store.dispatch(removeAccountEventsThunk('xpub'));
  await store.dispatch(removeAccountEventsThunk('bb'));
  expect(notifications()).toMatchObject([{ error: 'stays' }]);
});

it('tells what is unseen, and marks it seen', () => {
  store.dispatch(addEvent({ type: 'tx-received', ...payment, id: 1 }));
  store.dispatch(addEvent({ type: 'tx-staked', stage: 'confirmed', ...payment, id: 2 }));
  store.dispatch(addEvent({ type: 'coin-scheme-protocol', id: 3 }));
  expect(selectHasUnseenTransactionNotifications(store.getState())).toBe(true);
  expect(getSeenAndUnseenNotifications(notifications()).unseenNotifications).toHaveLength(2);
  store.dispatch(notificationsActions.resetUnseen([notifications()[1]!]));
  expect(notifications().map(({ seen }) => seen)).toEqual([undefined, true, undefined]);
  store.dispatch(notificationsActions.resetUnseen());
  expect(selectHasUnseenTransactionNotifications(store.getState())).toBe(false);
});

it('knows whether the confirmation of an earn transaction was told', () => {
  const isTold = (txid: string) =>
    selectIsEarnTransactionConfirmationNotified(store.getState(), { ...payment, txid });
  store.dispatch(addEvent({ type: 'tx-staked', stage: 'pending', ...payment }));
  store.dispatch(addEvent({ type: 'tx-received', ...payment, txid: 'bb' }));
  expect(isTold('aa')).toBe(false);
  store.dispatch(addEvent({ type: 'tx-staked', stage: 'confirmed', ...payment }));
  expect([isTold('aa'), isTold('bb')]).toEqual([true, false]);
});
