import { createThunk } from '@velto-common/redux-utils';
import type { NewNotification } from './notification';
import { ACTION_PREFIX, notificationsActions } from './notificationsSlice';
import { selectTransactionNotifications, selectVisibleNotificationsByType } from './selectors';

/** Adds the toast unless one of its kind can still be seen. */
export const addToastOnceThunk = createThunk(
  `${ACTION_PREFIX}/addToastOnce`,
  (toast: NewNotification, { dispatch, getState }) => {
    if (selectVisibleNotificationsByType(getState(), toast.type).length === 0)
      dispatch(notificationsActions.addToast(toast));
  },
);

/** Removes what was told about an account, by its descriptor, or about a transaction, by its id. */
export const removeAccountEventsThunk = createThunk(
  `${ACTION_PREFIX}/removeAccountEventsThunk`,
  (descriptorOrTxid: string, { dispatch, getState }) => {
    const told = selectTransactionNotifications(getState()).filter(
      ({ descriptor, txid }) => descriptor === descriptorOrTxid || txid === descriptorOrTxid,
    );
    if (told.length) dispatch(notificationsActions.remove(told));
  },
);
