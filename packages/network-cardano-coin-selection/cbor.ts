// As much of CBOR (RFC 8949) as Cardano needs, each number in its shortest form and each map in the
// order that is given: common encoders sort keys or mark byte texts, and the hash would be another.
import { concatBytes, utf8ToBytes } from '@korvel/utils';

export type CborValue =
  number | bigint | string | boolean | null | Uint8Array | readonly CborValue[] | CborMap | CborRaw;

/** In the order of its entries. */
export class CborMap {
  constructor(readonly entries: readonly (readonly [CborValue, CborValue])[]) {}
}
/** Encoded already. */
export class CborRaw {
  constructor(readonly bytes: Uint8Array) {}
}

const KIND = { unsigned: 0, negative: 1, bytes: 2, text: 3, list: 4, map: 5 } as const;

function writeHead(kind: number, value: bigint): Uint8Array {
  const type = kind << 5;
  if (value < 24n) return Uint8Array.of(type | Number(value));
  const width = value < 1n << 8n ? 1 : value < 1n << 16n ? 2 : value < 1n << 32n ? 4 : 8;
  if (value >= 1n << 64n) throw new RangeError('The number is too large');
  const bytes = new Uint8Array(1 + width);
  bytes[0] = type | (24 + Math.log2(width));
  for (let index = width, rest = value; index > 0; index--, rest >>= 8n)
    bytes[index] = Number(rest & 0xffn);
  return bytes;
}

const withLength = (kind: number, content: Uint8Array) =>
  concatBytes(writeHead(kind, BigInt(content.length)), content);

export function encodeCbor(value: CborValue): Uint8Array {
  if (value instanceof CborRaw) return value.bytes;
  if (value instanceof Uint8Array) return withLength(KIND.bytes, value);
  if (value instanceof CborMap)
    return concatBytes(
      writeHead(KIND.map, BigInt(value.entries.length)),
      ...value.entries.flat().map(encodeCbor),
    );
  switch (typeof value) {
    case 'number':
    case 'bigint': {
      const number = BigInt(value);
      return number < 0n
        ? writeHead(KIND.negative, -1n - number)
        : writeHead(KIND.unsigned, number);
    }
    case 'string':
      return withLength(KIND.text, utf8ToBytes(value));
    case 'boolean':
      return Uint8Array.of(value ? 0xf5 : 0xf4);
    default:
      if (value === null) return Uint8Array.of(0xf6);
      return concatBytes(
        writeHead(KIND.list, BigInt(value.length)),
        ...(value as readonly CborValue[]).map(encodeCbor),
      );
  }
}
