// Payments are signed in the ledger's own binary form: fields in the order of their kind, each behind a mark.
import { concatBytes } from '@korvel/utils';

export type Payment = {
  flags: number;
  sequence: number;
  destinationTag?: number;
  lastLedgerSequence?: number;
  amount: bigint;
  fee: bigint;
  publicKey: Uint8Array;
  /** Accounts are the hashes of their keys. */
  account: Uint8Array;
  destination: Uint8Array;
};

const PAYMENT = [0x12, 0, 0];
const IS_POSITIVE = 0x4000000000000000n;

function number(mark: number[], value: number | undefined): Uint8Array {
  if (value === undefined) return new Uint8Array();
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, value);
  return concatBytes(Uint8Array.from(mark), bytes);
}

function drops(mark: number, value: bigint): Uint8Array {
  const bytes = new Uint8Array(8);
  new DataView(bytes.buffer).setBigUint64(0, IS_POSITIVE + value);
  return concatBytes(Uint8Array.of(mark), bytes);
}

const blob = (mark: number, bytes: Uint8Array) =>
  concatBytes(Uint8Array.of(mark, bytes.length), bytes);

export const writePayment = (payment: Payment, signature?: Uint8Array): Uint8Array =>
  concatBytes(
    Uint8Array.from(PAYMENT),
    number([0x22], payment.flags),
    number([0x24], payment.sequence),
    number([0x2e], payment.destinationTag),
    number([0x20, 0x1b], payment.lastLedgerSequence),
    drops(0x61, payment.amount),
    drops(0x68, payment.fee),
    blob(0x73, payment.publicKey),
    signature ? blob(0x74, signature) : new Uint8Array(),
    blob(0x81, payment.account),
    blob(0x83, payment.destination),
  );
