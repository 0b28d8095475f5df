import { arrayPartition } from '@korvel/utils';
import type { Notification, TransactionReference } from './notification';

export const isTransactionNotification = (
  notification: Notification,
): notification is Notification & TransactionReference =>
  notification.type.startsWith('tx-') || notification.type === 'raw-tx-sent';

export const filterNonActivityNotifications = (notifications: readonly Notification[]) =>
  notifications.filter(({ type }) => type !== 'coin-scheme-protocol');

export function getSeenAndUnseenNotifications(notifications: readonly Notification[]) {
  const [seenNotifications, unseenNotifications] = arrayPartition(
    filterNonActivityNotifications(notifications),
    ({ seen }) => seen === true,
  );
  return { seenNotifications, unseenNotifications };
}
