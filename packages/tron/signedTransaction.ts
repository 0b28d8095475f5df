import { bytesToHex } from '@korvel/utils';
import { tronTxIdFromRawData } from './address';
import { decodeBroadcastTransaction } from './transactions';

const KIND = { number: 0, bytes: 2 };
const EXPIRATION = 8;

/** A number of the raw data's outermost record, wherever it stands there. */
function findNumber(bytes: Uint8Array, wanted: number): number | undefined {
  let at = 0;
  const read = () => {
    for (let value = 0, unit = 1; at < bytes.length; unit *= 128) {
      const byte = bytes[at++] as number;
      value += (byte & 0x7f) * unit;
      if (byte < 0x80) return value;
    }
    throw new Error('Unreadable raw data');
  };
  while (at < bytes.length) {
    const mark = read();
    const kind = mark % 8;
    if (kind !== KIND.number && kind !== KIND.bytes) throw new Error('Unreadable raw data');
    const value = read();
    if (kind === KIND.bytes) at += value;
    else if (Math.floor(mark / 8) === wanted) return value;
  }
  return undefined;
}

/** What the network will call a signed transaction, and until when, in milliseconds, it takes it. */
export function readSignedTransaction(hex: string): { txid: string; expiration?: number } {
  const { rawData } = decodeBroadcastTransaction(hex);
  return {
    txid: tronTxIdFromRawData(bytesToHex(rawData)),
    expiration: findNumber(rawData, EXPIRATION),
  };
}
