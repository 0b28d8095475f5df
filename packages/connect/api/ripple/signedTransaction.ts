import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { sha512 } from '@noble/hashes/sha2.js';

/** "TXN" and a zero stand before what is hashed. */
const PREFIX = Uint8Array.of(0x54, 0x58, 0x4e, 0);
/** Bytes, by the kind of a field. Fields stand in the order of their kinds, and these come first. */
const NUMBER_SIZES: readonly (number | undefined)[] = [undefined, 2, 4];
const LAST_LEDGER_SEQUENCE = { kind: 2, field: 27 };

function findLastLedger(bytes: Uint8Array): number | undefined {
  for (let at = 0; at < bytes.length; ) {
    const mark = bytes[at++] as number;
    // Kinds and fields above 15 have a byte of their own.
    const kind = mark >> 4 || bytes[at++];
    const field = mark & 15 || bytes[at++];
    const size = NUMBER_SIZES[kind ?? 0];
    if (!size) return undefined;
    const value = bytes.slice(at, at + size).reduce((sum, byte) => sum * 256 + byte, 0);
    if (kind === LAST_LEDGER_SEQUENCE.kind && field === LAST_LEDGER_SEQUENCE.field) return value;
    at += size;
  }
  return undefined;
}

/** What the network will call a signed transaction, and the last ledger that may hold it. */
export function readSignedTransaction(hex: string): { txid: string; lastLedger?: number } {
  const bytes = hexToBytes(hex);
  const hash = sha512(concatBytes(PREFIX, bytes)).slice(0, 32);
  return { txid: bytesToHex(hash).toUpperCase(), lastLedger: findLastLedger(bytes) };
}
