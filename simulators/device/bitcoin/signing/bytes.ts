import { concatBytes, getChunkSize } from '@korvel/utils';

export function uint32(value: number): Uint8Array {
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, value, true);
  return bytes;
}

export function uint64(value: bigint): Uint8Array {
  const bytes = new Uint8Array(8);
  new DataView(bytes.buffer).setBigUint64(0, value, true);
  return bytes;
}

export const withLength = (bytes: Uint8Array) => concatBytes(getChunkSize(bytes.length), bytes);
export const reversed = (bytes: Uint8Array) => bytes.slice().reverse();
