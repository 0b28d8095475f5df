// Reads DER, the one strict form of ASN.1 that certificates are signed in (X.690).
import { bytesToUtf8 } from '@korvel/utils';

export type Asn1 = {
  tag: number;
  /** The value with its tag and length, as it was signed. */
  raw: Uint8Array;
  contents: Uint8Array;
};

export const TAG = {
  BOOLEAN: 0x01,
  INTEGER: 0x02,
  BIT_STRING: 0x03,
  OCTET_STRING: 0x04,
  OID: 0x06,
  UTC_TIME: 0x17,
  GENERALIZED_TIME: 0x18,
  SEQUENCE: 0x30,
  SET: 0x31,
} as const;

const broken = (what: string) => new Error(`DER: ${what}`);

function readLength(bytes: Uint8Array, start: number): { length: number; end: number } {
  const first = bytes[start];
  if (first === undefined) throw broken('cut off');
  if (first < 0x80) return { length: first, end: start + 1 };
  const size = first & 0x7f;
  if (size < 1 || size > 3) throw broken('unreadable length');
  const digits = bytes.subarray(start + 1, start + 1 + size);
  if (digits.length < size) throw broken('cut off');
  const length = digits.reduce((sum, digit) => sum * 0x100 + digit, 0);
  if (length < 0x80 || digits[0] === 0) throw broken('length not in its shortest form');
  return { length, end: start + 1 + size };
}

function readNext(bytes: Uint8Array, start: number): Asn1 {
  const tag = bytes[start] as number;
  if ((tag & 0x1f) === 0x1f) throw broken('unknown tag');
  const { length, end } = readLength(bytes, start + 1);
  if (end + length > bytes.length) throw broken('cut off');
  const raw = bytes.subarray(start, end + length);
  return { tag, raw, contents: bytes.subarray(end, end + length) };
}

/** All values that the bytes hold, one after the other. */
export function readAll(bytes: Uint8Array): Asn1[] {
  const values: Asn1[] = [];
  for (let start = 0; start < bytes.length; ) {
    const value = readNext(bytes, start);
    values.push(value);
    start += value.raw.length;
  }
  return values;
}

/** The value, if it is there and of this kind. */
export function expectTag(value: Asn1 | undefined, tag: number): Asn1 {
  if (value?.tag !== tag) throw broken(`${value?.tag ?? 'nothing'} in place of ${tag}`);
  return value;
}

export const readSequence = (value: Asn1 | undefined, tag: number = TAG.SEQUENCE): Asn1[] =>
  readAll(expectTag(value, tag).contents);

export function readOid(value: Asn1 | undefined): string {
  const { contents } = expectTag(value, TAG.OID);
  const parts: number[] = [];
  let part = 0;
  for (const byte of contents) {
    part = part * 0x80 + (byte & 0x7f);
    if (byte & 0x80) continue;
    parts.push(part);
    part = 0;
  }
  const [start = 0, ...rest] = parts;
  const first = Math.min(2, Math.floor(start / 40));
  return [first, start - first * 40, ...rest].join('.');
}

export const readBoolean = (value: Asn1): boolean =>
  expectTag(value, TAG.BOOLEAN).contents[0] === 0xff;

/** Small numbers from 0 on; certificates hold others too, which nobody here reads. */
export function readInteger(value: Asn1): number {
  const { contents } = expectTag(value, TAG.INTEGER);
  if (contents.length < 1 || contents.length > 4 || (contents[0] as number) > 0x7f)
    throw broken('number out of range');
  return contents.reduce((sum, digit) => sum * 0x100 + digit, 0);
}

/** Whole bytes, as keys and signatures are. */
export function readBits(value: Asn1 | undefined): Uint8Array {
  const { contents } = expectTag(value, TAG.BIT_STRING);
  if (contents.length < 1) throw broken('cut off');
  return contents.subarray(1);
}

export function readTime(value: Asn1 | undefined): Date {
  const text = bytesToUtf8(value?.contents ?? new Uint8Array());
  const isShort = value?.tag === TAG.UTC_TIME;
  if (!isShort) expectTag(value, TAG.GENERALIZED_TIME);
  const century = isShort ? (Number(text.slice(0, 2)) < 50 ? '20' : '19') : '';
  const match = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)Z$/.exec(century + text);
  if (!match) throw broken('unreadable time');
  const [year, month, ...rest] = match.slice(1).map(Number) as [number, number, number];
  return new Date(Date.UTC(year, month - 1, ...rest));
}
