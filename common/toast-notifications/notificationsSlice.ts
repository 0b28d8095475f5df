import { createAction, createReducer } from '@reduxjs/toolkit';
import type { NewNotification, Notification, NotificationsState } from './notification';

export const ACTION_PREFIX = '@common/in-app-notifications';

export const addToast = createAction(`${ACTION_PREFIX}/addToast`, (fields: NewNotification) => ({
  payload: { context: 'toast', id: Date.now(), seen: true, ...fields } as Notification,
}));

export const addEvent = createAction(`${ACTION_PREFIX}/addEvent`, (fields: NewNotification) => ({
  payload: { context: 'event', id: Date.now(), ...fields } as Notification,
}));

const close = createAction<number>(`${ACTION_PREFIX}/close`);
const resetUnseen = createAction<Notification[] | undefined>(`${ACTION_PREFIX}/resetUnseen`);
const remove = createAction<Notification | Notification[]>(`${ACTION_PREFIX}/remove`);

export const notificationsActions = { close, resetUnseen, remove, addToast, addEvent };

export function createNotificationsReducer() {
  const initialState: NotificationsState = [];
  const reducer = createReducer(initialState, (builder) => {
    const add = (state: NotificationsState, { payload }: { payload: Notification }) => {
      state.unshift(payload);
    };
    const find = (state: NotificationsState, id: number) => state.find((one) => one.id === id);
    builder
      .addCase(addToast, add)
      .addCase(addEvent, add)
      .addCase(close, (state, { payload }) => {
        const found = find(state, payload);
        if (found) found.closed = true;
      })
      .addCase(resetUnseen, (state, { payload }) => {
        const shown = payload ? payload.map(({ id }) => find(state, id)) : state;
        for (const notification of shown) if (notification) notification.seen = true;
      })
      .addCase(remove, (state, { payload }) => {
        for (const { id } of Array.isArray(payload) ? payload : [payload]) {
          const index = state.findIndex((one) => one.id === id);
          if (index >= 0) state.splice(index, 1);
        }
      });
  });
  return { reducer, initialState };
}
