import { isSwappedOnChain, type TradeType } from '../records/quotes';
import type { TradingTrade } from '../records/trades';

/** Providers use these words for a purchase that is still to be paid. */
export const UNPAID_PURCHASE_STATUSES: readonly string[] = [
  'LOGIN_REQUEST',
  'REQUESTING',
  'SUBMITTED',
  'WAITING_FOR_USER',
];

/** Orders that are paid in coins have words of their own for the same. */
export const UNPAID_ORDER_STATUSES: Record<'sell' | 'exchange', readonly string[]> = {
  sell: ['REQUESTING', 'LOGIN_REQUEST', 'SITE_ACTION_REQUEST', 'SUBMITTED', 'SEND_CRYPTO'],
  exchange: ['LOADING', 'CONFIRM', 'APPROVAL_REQ', 'APPROVAL_PENDING', 'SIGN_DATA'],
};

const FINAL = ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'];

/** A trade that has ended changes no more. A check of the user's identity can still end well. */
export const isFinalStatus = (_type: TradeType, status: string | undefined): boolean =>
  status !== undefined && FINAL.includes(status);

/** A trade that has ended, and has brought nothing. */
export const hasFailed = ({ tradeType, data: { status } }: TradingTrade): boolean =>
  status !== 'SUCCESS' && isFinalStatus(tradeType, status);

/**
 * What the app has concluded itself may change with the blocks that it was read from. So may the end of a swap on the
 * chain: its exchange tells what it has heard, and the network decides.
 */
export const isEndedByProvider = ({ tradeType, data, isEndedHere }: TradingTrade): boolean =>
  isFinalStatus(tradeType, data.status) &&
  !isEndedHere &&
  !(tradeType === 'exchange' && isSwappedOnChain(data));
