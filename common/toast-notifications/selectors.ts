import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import { isTransactionNotification } from './lists';
import type { Notification, TransactionReference } from './notification';

const createMemoizedSelector = createWeakMapSelector.withTypes<RootState>();

export const selectNotifications = (state: RootState) => state.notifications;

export const selectTransactionNotifications = createMemoizedSelector(
  [selectNotifications],
  (notifications) => returnStableArrayIfEmpty(notifications?.filter(isTransactionNotification)),
);

export const selectHasUnseenTransactionNotifications = (state: RootState): boolean =>
  selectTransactionNotifications(state).some(({ seen }) => !seen);

export const selectEarnTransactionNotifications = createMemoizedSelector(
  [
    selectTransactionNotifications,
    (_state, { descriptor }: TransactionReference) => descriptor,
    (_state, { symbol }: TransactionReference) => symbol,
    (_state, { txid }: TransactionReference) => txid,
  ],
  (notifications, descriptor, symbol, txid) =>
    returnStableArrayIfEmpty(
      notifications.filter(
        (one) =>
          'stage' in one &&
          one.txid === txid &&
          one.descriptor === descriptor &&
          one.symbol === symbol,
      ),
    ),
);

export const selectIsEarnTransactionConfirmationNotified = (
  state: RootState,
  transaction: TransactionReference,
): boolean =>
  selectEarnTransactionNotifications(state, transaction).some(
    (one) => 'stage' in one && one.stage === 'confirmed',
  );

export const selectVisibleNotificationsByType = createMemoizedSelector(
  [selectNotifications, (_state, type: Notification['type']) => type],
  (notifications, type) =>
    returnStableArrayIfEmpty(notifications.filter((one) => one.type === type && !one.closed)),
);
