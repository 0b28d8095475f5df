export { addToastOnceThunk, removeAccountEventsThunk } from './commands';
export { getSeenAndUnseenNotifications } from './lists';
export type { Notification, TransactionNotification, TransactionReference } from './notification';
export { createNotificationsReducer, notificationsActions } from './notificationsSlice';
export {
  selectIsEarnTransactionConfirmationNotified,
  selectNotifications,
  selectTransactionNotifications,
} from './selectors';
