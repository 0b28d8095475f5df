import { bytesToHex, hexToBytes } from '@korvel/utils';
import {
  type Address,
  compileTransaction,
  getTransactionDecoder,
  getTransactionEncoder,
  type SignatureBytes,
  type Transaction,
  type TransactionMessage,
  type TransactionMessageWithFeePayer,
} from '@solana/kit';

export type SolanaMessage = TransactionMessage & TransactionMessageWithFeePayer;

/** Carries a transaction between whoever builds it, the device that signs it and the backend. */
export type TransactionShim = {
  /** The whole transaction as hex; a missing signature is all zeros. */
  serialize: () => string;
  /** What the device signs. */
  serializeMessage: () => string;
  addSignature: (signer: string, signature: string) => void;
};

function createShim(given: Transaction): TransactionShim {
  let transaction = given;
  return {
    serialize: () => bytesToHex(Uint8Array.from(getTransactionEncoder().encode(transaction))),
    serializeMessage: () => bytesToHex(Uint8Array.from(transaction.messageBytes)),
    addSignature(signer, signature) {
      if (!Object.hasOwn(transaction.signatures, signer))
        throw new Error(`${signer} is no signer of this transaction`);
      transaction = {
        ...transaction,
        signatures: {
          ...transaction.signatures,
          [signer as Address]: hexToBytes(signature) as SignatureBytes,
        },
      };
    },
  };
}

export const createTransactionShim = (message: SolanaMessage): TransactionShim =>
  createShim(compileTransaction(message));

export const createTransactionShimFromHex = (hex: string): TransactionShim =>
  createShim(getTransactionDecoder().decode(hexToBytes(hex)));
