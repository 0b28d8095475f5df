export { addToastOnceThunk, removeAccountEventsThunk } from './commands';
export {
  filterNonActivityNotifications,
  getSeenAndUnseenNotifications,
  isTransactionNotification,
} from './lists';
export {
  AUTH_DEVICE,
  type Notification,
  type NotificationContext,
  type NotificationFields,
  type NotificationsState,
  type TransactionNotification,
  type TransactionReference,
} from './notification';
export {
  ACTION_PREFIX,
  addEvent,
  addToast,
  createNotificationsReducer,
  notificationsActions,
} from './notificationsSlice';
export {
  selectEarnTransactionNotifications,
  selectHasUnseenTransactionNotifications,
  selectIsEarnTransactionConfirmationNotified,
  selectNotifications,
  selectTransactionNotifications,
  selectVisibleNotificationsByType,
} from './selectors';
