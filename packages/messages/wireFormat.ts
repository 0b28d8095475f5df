// Records to protocol-buffer bytes and back, by tables that are made from the descriptors when a
// message is first used. Nothing is compiled at run time: the phone's engine couldn't run it.
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@korvel/utils';

export type MessageRecord = Record<string, unknown>;

/** Names the field that doesn't fit, never its value: that may be a secret. */
export class CodecError extends Error {
  override readonly name = 'CodecError';
}

/** Kinds of fields, numbered as descriptors have them. */
export enum Kind {
  DOUBLE = 1,
  FLOAT = 2,
  INT64 = 3,
  UINT64 = 4,
  INT32 = 5,
  FIXED64 = 6,
  FIXED32 = 7,
  BOOL = 8,
  STRING = 9,
  MESSAGE = 11,
  BYTES = 12,
  UINT32 = 13,
  ENUM = 14,
  SFIXED32 = 15,
  SFIXED64 = 16,
  SINT32 = 17,
  SINT64 = 18,
}

export type EnumDescriptor = { name: string; values: readonly { name: string; number: number }[] };
export type FieldDescriptor = {
  name: string;
  number: number;
  kind: Kind;
  isList: boolean;
  readonly message?: MessageDescriptor;
  readonly enum?: EnumDescriptor;
};
export type MessageDescriptor = {
  name: string;
  fields: readonly FieldDescriptor[];
  /** The number on the wire, where the message itself says it. */
  wireType?: number;
};

const VARINT = 0;
const FIXED64 = 1;
const DELIMITED = 2;
const FIXED32 = 5;

/** No message of the protocol comes near; it keeps bad input from using up the stack. */
const MAX_DEPTH = 64;

type Field = {
  name: string;
  number: number;
  isList: boolean;
  kind: Kind;
  wireType: number;
  write: Write;
  read: Read;
  table?: () => Table;
  enumNumbers?: Map<string, number>;
  enumNames?: Map<number, string>;
};

type Table = { fields: Field[]; lists: Field[]; byNumber: (Field | undefined)[] };

const wireTypeOf = (kind: Kind) => {
  switch (kind) {
    case Kind.STRING:
    case Kind.BYTES:
    case Kind.MESSAGE:
      return DELIMITED;
    case Kind.DOUBLE:
    case Kind.FIXED64:
    case Kind.SFIXED64:
      return FIXED64;
    case Kind.FLOAT:
    case Kind.FIXED32:
    case Kind.SFIXED32:
      return FIXED32;
    default:
      return VARINT;
  }
};

function makeField(field: FieldDescriptor): Field {
  const { name, number, kind, isList } = field;
  const made: Field = {
    name,
    number,
    isList,
    kind,
    wireType: wireTypeOf(kind),
    write: writers[kind]!,
    read: readers[kind]!,
  };
  const { message, enum: members } = field;
  if (message) made.table = () => tableOf(message);
  if (members) {
    made.enumNumbers = new Map(members.values.map(({ name, number }) => [name, number]));
    made.enumNames = new Map(members.values.map(({ name, number }) => [number, name]));
  }
  return made;
}

const tables = new WeakMap<MessageDescriptor, Table>();

function tableOf(schema: MessageDescriptor): Table {
  const known = tables.get(schema);
  if (known) return known;
  const fields = schema.fields.map(makeField).sort((a, b) => a.number - b.number);
  const byNumber: Table['byNumber'] = [];
  for (const field of fields) byNumber[field.number] = field;
  const table = { fields, lists: fields.filter(({ isList }) => isList), byNumber };
  tables.set(schema, table);
  return table;
}

const misfit = (field: Field, expected: string) =>
  new CodecError(`${field.name}: expected ${expected}`);

/** The value as the wire format takes it, or nothing. */
export function patchFieldForEncode(field: Field, value: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  if (field.kind === Kind.STRING) return typeof value === 'number' ? String(value) : value;
  if (field.kind !== Kind.BYTES) return value;
  if (typeof value === 'string') {
    try {
      return hexToBytes(value);
    } catch {
      throw misfit(field, 'hexadecimal text');
    }
  }
  if (ArrayBuffer.isView(value))
    return new Uint8Array(value.buffer, value.byteOffset, value.byteLength);
  if (value instanceof ArrayBuffer) return new Uint8Array(value);
  if (Array.isArray(value)) return Uint8Array.from(value);
  throw misfit(field, 'hexadecimal text or bytes');
}

/** Numbers stay numbers as long as they are exact. */
export function patchLongValue(value: unknown): unknown {
  if (typeof value === 'bigint') {
    // By way of the text: one version of the phone's engine converts large ones wrongly.
    const text = value.toString();
    return Number.isSafeInteger(Number(text)) ? Number(text) : text;
  }
  if (typeof value !== 'string') return value;
  const number = Number(value);
  return Number.isSafeInteger(number) && String(number) === value ? number : value;
}

// Writing goes from the end to the start: so the length of a nested message is known when its header
// is written, in one pass and without copies.
class Writer {
  private bytes = new Uint8Array(256);
  private start = 256;

  private reserve(size: number): number {
    if (this.start < size) {
      const used = this.bytes.length - this.start;
      // With room for what comes before: a firmware image is to be copied once.
      const grown = new Uint8Array(Math.max(this.bytes.length * 2, used + size + 256));
      grown.set(this.bytes.subarray(this.start), grown.length - used);
      this.bytes = grown;
      this.start = grown.length - used;
    }
    this.start -= size;
    return this.start;
  }

  get length(): number {
    return this.bytes.length - this.start;
  }

  finish(): Uint8Array {
    return this.bytes.subarray(this.start);
  }

  varint(value: number): void {
    let size = 1;
    for (let rest = value >>> 7; rest > 0; rest >>>= 7) size++;
    let at = this.reserve(size);
    for (let rest = value; ; rest >>>= 7) {
      if (size-- === 1) {
        this.bytes[at] = rest;
        return;
      }
      this.bytes[at++] = (rest & 0x7f) | 0x80;
    }
  }

  longVarint(value: bigint): void {
    const bytes: number[] = [];
    let rest = value;
    for (; rest > 0x7fn; rest >>= 7n) bytes.push(Number(rest & 0x7fn) | 0x80);
    bytes.push(Number(rest));
    this.raw(bytes);
  }

  raw(value: ArrayLike<number>): void {
    const at = this.reserve(value.length);
    // Only now: making room may have replaced the buffer.
    this.bytes.set(value, at);
  }

  fixed(size: 4 | 8): DataView {
    const at = this.reserve(size);
    return new DataView(this.bytes.buffer, at, size);
  }

  /** Answers false, and writes nothing, when the text isn't plain ASCII. */
  ascii(value: string): boolean {
    const at = this.reserve(value.length);
    for (let index = 0; index < value.length; index++) {
      const code = value.charCodeAt(index);
      if (code > 0x7f) {
        this.start += value.length;
        return false;
      }
      this.bytes[at + index] = code;
    }
    return true;
  }
}

const isWholeNumber = (value: unknown, minimum: number, maximum: number): value is number =>
  Number.isInteger(value) && (value as number) >= minimum && (value as number) <= maximum;

function toLong(field: Field, value: unknown, isSigned: boolean): bigint {
  const isDecimal = typeof value === 'string' && /^-?\d+$/.test(value);
  if (!isDecimal && !Number.isSafeInteger(value) && typeof value !== 'bigint')
    throw misfit(field, 'a whole number or its decimal digits');
  const long = BigInt(value as string | number | bigint);
  const fits = isSigned ? BigInt.asIntN(64, long) === long : BigInt.asUintN(64, long) === long;
  if (!fits) throw misfit(field, isSigned ? 'a signed 64-bit number' : 'an unsigned 64-bit number');
  return long;
}

type Write = (writer: Writer, field: Field, value: unknown, depth: number) => void;

function writeMessage(writer: Writer, field: Field, value: unknown, depth: number): void {
  if (typeof value !== 'object' || Array.isArray(value)) throw misfit(field, 'a record');
  const before = writer.length;
  writeRecord(writer, field.table!(), value as MessageRecord, depth + 1);
  writer.varint(writer.length - before);
}

function writeEnum(writer: Writer, field: Field, value: unknown): void {
  const number = typeof value === 'string' ? field.enumNumbers!.get(value) : value;
  if (!isWholeNumber(number, 0, 0x7fffffff)) throw misfit(field, 'a member of its enum');
  writer.varint(number);
}

function writeString(writer: Writer, field: Field, value: unknown): void {
  if (typeof value !== 'string') throw misfit(field, 'text');
  if (!writer.ascii(value)) writeBytes(writer, field, utf8ToBytes(value));
  else writer.varint(value.length);
}

function writeBytes(writer: Writer, _field: Field, value: unknown): void {
  writer.raw(value as Uint8Array);
  writer.varint((value as Uint8Array).length);
}

function writeBool(writer: Writer, field: Field, value: unknown): void {
  if (typeof value !== 'boolean') throw misfit(field, 'true or false');
  writer.varint(value ? 1 : 0);
}

function writeUint64(writer: Writer, field: Field, value: unknown): void {
  if (isWholeNumber(value, 0, 0xffffffff)) writer.varint(value);
  else writer.longVarint(toLong(field, value, false));
}

function toUint32(field: Field, value: unknown): number {
  if (!isWholeNumber(value, 0, 0xffffffff)) throw misfit(field, 'an unsigned 32-bit number');
  return value;
}

function toInt32(field: Field, value: unknown): number {
  if (!isWholeNumber(value, -0x80000000, 0x7fffffff)) throw misfit(field, 'a signed 32-bit number');
  return value;
}

function toNumber(field: Field, value: unknown): number {
  if (typeof value !== 'number') throw misfit(field, 'a number');
  return value;
}

/** Negative numbers take ten bytes, as the format has it. */
const toSigned = (value: bigint) => BigInt.asUintN(64, value);
const zigzag = (value: number) => ((value << 1) ^ (value >> 31)) >>> 0;

const writers: Record<number, Write> = {
  [Kind.MESSAGE]: writeMessage,
  [Kind.ENUM]: writeEnum,
  [Kind.STRING]: writeString,
  [Kind.BYTES]: writeBytes,
  [Kind.BOOL]: writeBool,
  [Kind.UINT32]: (writer, field, value) => writer.varint(toUint32(field, value)),
  [Kind.SINT32]: (writer, field, value) => writer.varint(zigzag(toInt32(field, value))),
  [Kind.INT32]: (writer, field, value) =>
    writer.longVarint(toSigned(BigInt(toInt32(field, value)))),
  [Kind.UINT64]: writeUint64,
  [Kind.INT64]: (writer, field, value) => writer.longVarint(toSigned(toLong(field, value, true))),
  [Kind.SINT64]: (writer, field, value) => {
    const long = toLong(field, value, true);
    writer.longVarint(toSigned((long << 1n) ^ (long >> 63n)));
  },
  [Kind.FIXED32]: (writer, field, value) =>
    writer.fixed(4).setUint32(0, toUint32(field, value), true),
  [Kind.SFIXED32]: (writer, field, value) =>
    writer.fixed(4).setInt32(0, toInt32(field, value), true),
  [Kind.FIXED64]: (writer, field, value) =>
    writer.fixed(8).setBigUint64(0, toLong(field, value, false), true),
  [Kind.SFIXED64]: (writer, field, value) =>
    writer.fixed(8).setBigInt64(0, toLong(field, value, true), true),
  [Kind.FLOAT]: (writer, field, value) =>
    writer.fixed(4).setFloat32(0, toNumber(field, value), true),
  [Kind.DOUBLE]: (writer, field, value) =>
    writer.fixed(8).setFloat64(0, toNumber(field, value), true),
};

function writeField(writer: Writer, field: Field, value: unknown, depth: number): void {
  const patched = patchFieldForEncode(field, value);
  if (patched === undefined) return;
  field.write(writer, field, patched, depth);
  writer.varint(((field.number << 3) | field.wireType) >>> 0);
}

function writeRecord(writer: Writer, table: Table, record: MessageRecord, depth: number): void {
  if (depth > MAX_DEPTH) throw new CodecError('the record is nested too deeply');
  for (let index = table.fields.length - 1; index >= 0; index--) {
    const field = table.fields[index]!;
    const value = record[field.name];
    if (value === undefined || value === null) continue;
    if (!field.isList) writeField(writer, field, value, depth);
    else if (Array.isArray(value))
      for (let item = value.length - 1; item >= 0; item--)
        writeField(writer, field, value[item], depth);
    else throw misfit(field, 'a list');
  }
}

/** Fields that the record lacks stay unset, required ones too: their check is the caller's. */
export function encodeRecord(schema: MessageDescriptor, record: MessageRecord): Uint8Array {
  const writer = new Writer();
  writeRecord(writer, tableOf(schema), record, 0);
  return writer.finish();
}

class Reader {
  at = 0;

  constructor(private readonly bytes: Uint8Array) {}

  /** Up to 64 bits; those above 32 are lost. */
  varint(): number {
    let value = 0;
    for (let shift = 0; shift < 70; shift += 7) {
      const byte = this.byte();
      if (shift < 32) value |= (byte & 0x7f) << shift;
      if (byte < 0x80) return value >>> 0;
    }
    throw new CodecError('malformed: a number is longer than 10 bytes');
  }

  longVarint(): number | bigint {
    const start = this.at;
    let value = 0;
    // Seven bytes hold 49 bits, which a number keeps exactly: nearly all amounts end there.
    for (let factor = 1; factor < 2 ** 49; factor *= 128) {
      const byte = this.byte();
      value += (byte & 0x7f) * factor;
      if (byte < 0x80) return value;
    }
    this.at = start;
    this.varint();
    let long = 0n;
    for (let index = this.at - 1; index >= start; index--)
      long = (long << 7n) | BigInt(this.bytes[index]! & 0x7f);
    return BigInt.asUintN(64, long);
  }

  private byte(): number {
    if (this.at >= this.bytes.length) throw new CodecError('malformed: the bytes end too early');
    return this.bytes[this.at++]!;
  }

  skip(size: number): number {
    const start = this.at;
    if (size > this.bytes.length - start)
      throw new CodecError('malformed: the bytes end too early');
    this.at = start + size;
    return start;
  }

  fixed(size: 4 | 8): DataView {
    return new DataView(this.bytes.buffer, this.bytes.byteOffset + this.skip(size), size);
  }

  raw(size: number): Uint8Array {
    const start = this.skip(size);
    return this.bytes.subarray(start, start + size);
  }

  skipField(wireType: number, number: number, depth: number): void {
    if (wireType === VARINT) this.varint();
    else if (wireType === FIXED64) this.skip(8);
    else if (wireType === DELIMITED) this.skip(this.varint());
    else if (wireType === FIXED32) this.skip(4);
    else if (wireType === 3 && depth < MAX_DEPTH) {
      // A group, of which the protocol has none: everything up to its end.
      for (;;) {
        const tag = this.varint();
        if ((tag & 7) === 4 && tag >>> 3 === number) return;
        this.skipField(tag & 7, tag >>> 3, depth + 1);
      }
    } else throw new CodecError(`malformed: wire type ${wireType}`);
  }
}

type Read = (reader: Reader, field: Field, depth: number, earlier: unknown) => unknown;

function readMessage(reader: Reader, field: Field, depth: number, earlier: unknown): unknown {
  const size = reader.varint();
  const start = reader.skip(size);
  reader.at = start;
  return readRecord(reader, field.table!(), start + size, depth + 1, earlier as MessageRecord);
}

const readDelimited: Read = (reader) => reader.raw(reader.varint());

const readers: Record<number, Read> = {
  [Kind.MESSAGE]: readMessage,
  [Kind.ENUM]: (reader, field) => field.enumNames!.get(reader.varint()),
  [Kind.STRING]: readDelimited,
  [Kind.BYTES]: readDelimited,
  [Kind.BOOL]: (reader) => reader.longVarint() !== 0,
  [Kind.UINT32]: (reader) => reader.varint(),
  [Kind.INT32]: (reader) => reader.varint() | 0,
  [Kind.SINT32]: (reader) => {
    const value = reader.varint();
    return (value >>> 1) ^ -(value & 1);
  },
  [Kind.UINT64]: (reader) => reader.longVarint(),
  [Kind.INT64]: (reader) => BigInt.asIntN(64, BigInt(reader.longVarint())),
  [Kind.SINT64]: (reader) => {
    const value = BigInt(reader.longVarint());
    return (value >> 1n) ^ -(value & 1n);
  },
  [Kind.FIXED32]: (reader) => reader.fixed(4).getUint32(0, true),
  [Kind.SFIXED32]: (reader) => reader.fixed(4).getInt32(0, true),
  [Kind.FIXED64]: (reader) => reader.fixed(8).getBigUint64(0, true),
  [Kind.SFIXED64]: (reader) => reader.fixed(8).getBigInt64(0, true),
  [Kind.FLOAT]: (reader) => reader.fixed(4).getFloat32(0, true),
  [Kind.DOUBLE]: (reader) => reader.fixed(8).getFloat64(0, true),
};

/** Nearly all texts are short and plain: a text decoder would take longer to start than to read them. */
function readText(bytes: Uint8Array): string {
  let text = '';
  for (let index = 0; index < bytes.length; index++) {
    const byte = bytes[index]!;
    if (byte > 0x7f || index === 100) return bytesToUtf8(bytes);
    text += String.fromCharCode(byte);
  }
  return text;
}

/** The value as callers get it. */
export function patchFieldForDecode(field: Field, value: unknown): unknown {
  if (field.kind === Kind.BYTES) return bytesToHex(value as Uint8Array);
  if (field.kind === Kind.STRING) return readText(value as Uint8Array);
  return typeof value === 'bigint' ? patchLongValue(value) : value;
}

function readRecord(
  reader: Reader,
  table: Table,
  end: number,
  depth: number,
  // A message that comes in two pieces is merged.
  record: MessageRecord = {},
): MessageRecord {
  if (depth > MAX_DEPTH) throw new CodecError('malformed: nested too deeply');
  for (const { name } of table.lists) record[name] ??= [];
  while (reader.at < end) {
    const tag = reader.varint();
    const number = tag >>> 3;
    const wireType = tag & 7;
    const field = table.byNumber[number];
    if (!field) {
      reader.skipField(wireType, number, depth);
    } else if (wireType === field.wireType) {
      const raw = field.read(reader, field, depth, field.isList ? undefined : record[field.name]);
      // A member that a newer device has and we don't know.
      if (raw === undefined) continue;
      const value = patchFieldForDecode(field, raw);
      if (field.isList) (record[field.name] as unknown[]).push(value);
      else record[field.name] = value;
    } else if (field.isList && wireType === DELIMITED) {
      const packedEnd = reader.varint() + reader.at;
      while (reader.at < packedEnd) {
        const raw = field.read(reader, field, depth, undefined);
        if (raw !== undefined)
          (record[field.name] as unknown[]).push(patchFieldForDecode(field, raw));
      }
      if (reader.at !== packedEnd) throw new CodecError(`malformed: ${field.name}`);
    } else throw new CodecError(`malformed: ${field.name} has wire type ${wireType}`);
  }
  if (reader.at !== end) throw new CodecError('malformed: a message ends within a field');
  return record;
}

export function decodeRecord(schema: MessageDescriptor, bytes: Uint8Array): MessageRecord {
  return readRecord(new Reader(bytes), tableOf(schema), bytes.length, 0);
}
