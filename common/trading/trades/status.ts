import type { TradeType } from '../records/quotes';

/** What providers call a purchase that is still to be paid. */
export const UNPAID_PURCHASE_STATUSES: readonly string[] = [
  'LOGIN_REQUEST',
  'REQUESTING',
  'SUBMITTED',
  'WAITING_FOR_USER',
];

const FINAL = ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'];

/** Whether the trade will change no more. A check of the user's identity can still end well. */
export const isFinalStatus = (_type: TradeType, status: string | undefined): boolean =>
  status !== undefined && FINAL.includes(status);
