import type { TradeType } from '../records/quotes';

/** What providers call a purchase that is still to be paid. */
export const UNPAID_PURCHASE_STATUSES: readonly string[] = [
  'LOGIN_REQUEST',
  'REQUESTING',
  'SUBMITTED',
  'WAITING_FOR_USER',
];

/** The same of orders that are paid in coins. */
export const UNPAID_ORDER_STATUSES: Record<'sell' | 'exchange', readonly string[]> = {
  sell: ['REQUESTING', 'LOGIN_REQUEST', 'SITE_ACTION_REQUEST', 'SUBMITTED', 'SEND_CRYPTO'],
  exchange: ['LOADING', 'CONFIRM', 'APPROVAL_REQ', 'APPROVAL_PENDING', 'SIGN_DATA'],
};

const FINAL = ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'];

/** Whether the trade will change no more. A check of the user's identity can still end well. */
export const isFinalStatus = (_type: TradeType, status: string | undefined): boolean =>
  status !== undefined && FINAL.includes(status);
