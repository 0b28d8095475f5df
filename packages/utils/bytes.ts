import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export { bytesToHex, concatBytes, hexToBytes, utf8ToBytes };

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
