import { arrayPartition } from '@korvel/utils';
import type { Notification, TransactionNotification } from './notification';

export const isTransactionNotification = (
  notification: Notification,
): notification is TransactionNotification =>
  notification.type.startsWith('tx-') || notification.type === 'raw-tx-sent';

export const filterNonActivityNotifications = <N extends Notification>(
  notifications: readonly N[],
) => notifications.filter(({ type }) => type !== 'coin-scheme-protocol');

export function getSeenAndUnseenNotifications<N extends Notification>(notifications: readonly N[]) {
  const [seenNotifications, unseenNotifications] = arrayPartition(
    filterNonActivityNotifications(notifications),
    ({ seen }) => seen === true,
  );
  return { seenNotifications, unseenNotifications };
}
