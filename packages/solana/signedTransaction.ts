import { hexToBytes } from '@korvel/utils';
import { getSignatureFromTransaction, getTransactionDecoder } from '@solana/kit';

/**
 * What the network will call a signed transaction: its first signature. Its last block doesn't stand in
 * it: only who asked for its blockhash was told.
 */
export const readSignedTransaction = (hex: string): { txid: string } => ({
  txid: getSignatureFromTransaction(getTransactionDecoder().decode(hexToBytes(hex))),
});
