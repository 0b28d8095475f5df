import { hexToBytes } from '@korvel/utils';
import { getCompiledTransactionMessageDecoder, getTransactionDecoder } from '@solana/kit';

/** A transaction with its message read back into its parts. */
export function readSerializedTransaction(hex: string) {
  const transaction = getTransactionDecoder().decode(hexToBytes(hex));
  const message = getCompiledTransactionMessageDecoder().decode(transaction.messageBytes);
  return { transaction, message };
}
