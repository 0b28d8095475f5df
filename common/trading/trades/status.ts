import type { TradeType } from '../records/quotes';

const FINAL = ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'];

/** Whether the trade will change no more. A check of the user's identity can still end well. */
export const isFinalStatus = (_type: TradeType, status: string | undefined): boolean =>
  status !== undefined && FINAL.includes(status);
