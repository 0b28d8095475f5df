import { concatBytes } from '@korvel/utils';

export type Rlp = Uint8Array | readonly Rlp[];

function header(size: number, offset: number): Uint8Array {
  if (size <= 55) return Uint8Array.of(offset + size);
  const length: number[] = [];
  for (let rest = size; rest > 0; rest >>>= 8) length.unshift(rest & 0xff);
  return Uint8Array.of(offset + 55 + length.length, ...length);
}

export function encodeRlp(item: Rlp): Uint8Array {
  if (item instanceof Uint8Array) {
    const isSingle = item.length === 1 && item[0]! < 0x80;
    return isSingle ? item : concatBytes(header(item.length, 0x80), item);
  }
  const content = concatBytes(...item.map(encodeRlp));
  return concatBytes(header(content.length, 0xc0), content);
}

/** Writes a number in the fewest bytes, and zero in none. */
export function numberBytes(value: bigint): Uint8Array {
  const digits = value.toString(16);
  if (!value) return new Uint8Array();
  return Uint8Array.from(Buffer.from(digits.length % 2 ? `0${digits}` : digits, 'hex'));
}
