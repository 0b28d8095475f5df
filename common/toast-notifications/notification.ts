export const AUTH_DEVICE = 'auth-device';

export type NotificationContext = 'toast' | 'event';

export type TransactionReference = { descriptor: string; symbol: string; txid: string };

type TransactionFields = TransactionReference & {
  /** In whole coins or token units. */
  amount?: string;
  token?: { symbol?: string; contract?: string; decimals?: number };
};

/** What a notification tells, by its kind. */
export type NotificationFields =
  | (TransactionFields & { type: 'tx-received'; device?: object; style?: { maxWidth: 'auto' } })
  | (TransactionFields & { type: 'raw-tx-sent' })
  | (TransactionFields & {
      type:
        | 'tx-staked'
        | 'tx-unstaked'
        | 'tx-claimed'
        | 'tx-withdrawn'
        | 'tx-voted'
        | 'tx-yield-deposit'
        | 'tx-yield-withdraw'
        | 'tx-yield-claim';
      /** Such as "confirmed". */
      stage: string;
    })
  | { type: 'acquire-error'; device: object; error: string }
  | {
      type: 'trading-error';
      errorCode?: string;
      values?: Record<string, string | number | undefined>;
      message?: string;
    }
  | {
      type:
        | 'error'
        | 'sign-tx-error'
        | 'sign-message-error'
        | 'verify-message-error'
        | 'verify-address-error'
        | 'verify-xpub-error'
        | 'device-authenticity-error';
      error: string;
    }
  | {
      type:
        | 'device-authenticity-success'
        | 'velto-sync-keys-error'
        | 'velto-sync-no-quota-left'
        | 'velto-sync-label-lost'
        | 'user-feedback-send-success'
        | 'user-feedback-send-error'
        | 'coin-scheme-protocol';
    };

type CommonFields = {
  /** Creation time in milliseconds. Two made in the same one share it. */
  id: number;
  context: NotificationContext;
  seen?: boolean;
  closed?: boolean;
};

export type Notification = NotificationFields & CommonFields;

/** Tells of a payment. */
export type TransactionNotification = Extract<Notification, TransactionReference>;

/** Newest first. */
export type NotificationsState = Notification[];

/** What a caller gives; a common field given as well wins over the one made here. */
export type NewNotification = NotificationFields & Partial<CommonFields>;

declare module '@velto-common/redux-utils' {
  interface RootState {
    notifications: NotificationsState;
  }
}
