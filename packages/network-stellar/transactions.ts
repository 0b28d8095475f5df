import { hexToBytes } from '@korvel/utils';
import {
  FeeBumpTransaction,
  Networks,
  Transaction,
  TransactionBuilder,
  xdr,
} from '@stellar/stellar-sdk/base';

export const getPassphrase = (isTestnet: boolean): string =>
  isTestnet ? Networks.TESTNET : Networks.PUBLIC;

export function parseTransactionFromXDR(envelope: string, isTestnet: boolean): Transaction {
  let transaction: Transaction | FeeBumpTransaction;
  try {
    transaction = TransactionBuilder.fromXdr(envelope, getPassphrase(isTestnet));
  } catch (cause) {
    throw new Error('Invalid XDR', { cause });
  }
  if (transaction instanceof FeeBumpTransaction) throw new Error('Unsupported envelope type');
  return transaction;
}

export const parseTransactionFromHex = (hex: string, isTestnet: boolean): Transaction =>
  new Transaction(xdr.TransactionEnvelope.fromXdr(hexToBytes(hex)), getPassphrase(isTestnet));
