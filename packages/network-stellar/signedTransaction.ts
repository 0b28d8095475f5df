import { bytesToHex } from '@korvel/utils';
import { parseTransactionFromHex } from './transactions';

/** What the network will call a signed transaction, and until when, in seconds, it takes it. */
export function readSignedTransaction(
  hex: string,
  isTestnet: boolean,
): { txid: string; maxTime?: number } {
  const transaction = parseTransactionFromHex(hex, isTestnet);
  return {
    txid: bytesToHex(transaction.hash()),
    // Zero stands for a transaction that is good for ever.
    maxTime: Number(transaction.timeBounds?.maxTime ?? 0) || undefined,
  };
}
