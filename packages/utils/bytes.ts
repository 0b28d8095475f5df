import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export { bytesToHex, concatBytes, utf8ToBytes };

const NO_DIGIT = 0xff;
/** The value of each hex digit, by its character code. */
const digits = new Uint8Array(128).fill(NO_DIGIT);
for (let value = 0; value < 16; value++)
  for (const digit of [value.toString(16), value.toString(16).toUpperCase()])
    digits[digit.charCodeAt(0)] = value;

/** Ids, keys and scripts are read by the thousand, and the phone's engine is slow at text. */
export function hexToBytes(hex: string): Uint8Array<ArrayBuffer> {
  if (typeof hex !== 'string' || hex.length % 2) throw new Error('hex string expected');
  const bytes = new Uint8Array(hex.length / 2);
  for (let index = 0; index < bytes.length; index++) {
    const high = digits[hex.charCodeAt(2 * index)] ?? NO_DIGIT;
    const low = digits[hex.charCodeAt(2 * index + 1)] ?? NO_DIGIT;
    if (high === NO_DIGIT || low === NO_DIGIT) throw new Error('hex string expected');
    bytes[index] = (high << 4) | low;
  }
  return bytes;
}

export const bytesToUtf8 = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

/** The length prefix of one field in framed messages: bitcoin's compact size. */
export function getChunkSize(count: number): Uint8Array {
  if (count < 0xfd) return Uint8Array.of(count);
  if (count <= 0xffff) return Uint8Array.of(0xfd, count & 0xff, count >>> 8);
  return Uint8Array.of(
    0xfe,
    count & 0xff,
    (count >>> 8) & 0xff,
    (count >>> 16) & 0xff,
    count >>> 24,
  );
}

/** Takes as long for a wrong guess as for a right one. */
export function equalBytes(a: Uint8Array, b: Uint8Array): boolean {
  if (a.length !== b.length) return false;
  let difference = 0;
  for (let index = 0; index < a.length; index++)
    difference |= (a[index] as number) ^ (b[index] as number);
  return difference === 0;
}
