// The few words of protocol buffers that Tron's transactions need. A field is its number and kind, then
// its content; what is zero or empty isn't written.
import { concatBytes } from '@korvel/utils';

const VARINT = 0;
const BYTES = 2;

function varint(value: bigint): Uint8Array {
  const bytes: number[] = [];
  let rest = BigInt.asUintN(64, value);
  for (; rest > 0x7fn; rest >>= 7n) bytes.push(Number(rest & 0x7fn) | 0x80);
  return Uint8Array.from([...bytes, Number(rest)]);
}

const mark = (field: number, kind: number) => varint(BigInt(field * 8 + kind));

export const writeNumber = (field: number, value: bigint | number | string = 0): Uint8Array =>
  BigInt(value) === 0n ? new Uint8Array() : concatBytes(mark(field, VARINT), varint(BigInt(value)));

export const writeBytes = (field: number, bytes: Uint8Array): Uint8Array =>
  bytes.length
    ? concatBytes(mark(field, BYTES), varint(BigInt(bytes.length)), bytes)
    : new Uint8Array();

/** Reads a record whose fields, these alone, all hold bytes. */
export function readBytesFields(
  bytes: Uint8Array,
  known: readonly number[],
): { field: number; content: Uint8Array }[] {
  let at = 0;
  const readVarint = () => {
    let value = 0;
    for (let shift = 0; ; shift += 7) {
      const byte = bytes[at++];
      if (byte === undefined || shift > 28) throw new Error('Unreadable broadcast transaction');
      value += (byte & 0x7f) * 2 ** shift;
      if (byte < 0x80) return value;
    }
  };
  const fields: { field: number; content: Uint8Array }[] = [];
  while (at < bytes.length) {
    const field = Math.floor(readVarint() / 8);
    if (!known.includes(field))
      throw new Error(`Unexpected field ${field} in broadcast transaction`);
    const length = readVarint();
    if (at + length > bytes.length) throw new Error('Unreadable broadcast transaction');
    fields.push({ field, content: bytes.slice(at, at + length) });
    at += length;
  }
  return fields;
}
