import type { TradeType } from '../records/quotes';

const FINAL: Record<TradeType, readonly string[]> = {
  buy: ['SUCCESS', 'ERROR', 'BLOCKED'],
  sell: ['SUCCESS', 'ERROR', 'BLOCKED', 'CANCELLED', 'REFUNDED'],
  exchange: ['SUCCESS', 'ERROR'],
};

/** Whether the trade will change no more. A check of the user's identity can still end well. */
export const isFinalStatus = (type: TradeType, status: string | undefined): boolean =>
  status !== undefined && FINAL[type].includes(status);
