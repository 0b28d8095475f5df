import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { NetworkSymbol } from '@velto-networks/core';

/**
 * Sends what was signed. A site that hears of a failure has it paid once more: so what may have arrived counts
 * as on its way.
 */
export async function push(symbol: NetworkSymbol, tx: string): Promise<'sent' | 'uncertain'> {
  const answer = await getKorvelConnect().pushTransaction({ coin: asCoinSymbol(symbol), tx });
  if (answer.success) return 'sent';
  if (answer.error.code === 'Backend_PushUncertain') return 'uncertain';
  throw new Error(answer.error.message);
}
