import { crc32 } from 'node:zlib';
import { bytesToHex, concatBytes } from '@korvel/utils';

const HEADER = 6;
const CRC = 4;

export type Frame = {
  kind: number;
  sequenceBit: number;
  /** The sender expects this sequence bit next. */
  expectedBit: number;
  channel: number;
  payload: Uint8Array;
};

export function writeFrame({
  kind,
  sequenceBit,
  expectedBit,
  channel,
  payload,
}: Frame): Uint8Array {
  const header = new Uint8Array(HEADER);
  const view = new DataView(header.buffer);
  view.setUint8(0, kind);
  view.setUint8(1, sequenceBit | (expectedBit << 1));
  view.setUint16(2, channel);
  view.setUint16(4, payload.length + CRC);
  const checked = concatBytes(header, payload);
  const crc = new Uint8Array(CRC);
  new DataView(crc.buffer).setUint32(0, crc32(checked));
  return concatBytes(checked, crc);
}

/** The answer is undefined for a frame that was damaged on its way. */
export function readFrame(bytes: Uint8Array): (Frame & { id: string }) | undefined {
  if (bytes.length < HEADER + CRC) return undefined;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const end = bytes.length - CRC;
  if (view.getUint32(end) !== crc32(bytes.subarray(0, end))) return undefined;
  const bits = view.getUint8(1);
  return {
    kind: view.getUint8(0),
    sequenceBit: bits & 1,
    expectedBit: (bits >> 1) & 1,
    channel: view.getUint16(2),
    payload: bytes.slice(HEADER, end),
    id: bytesToHex(bytes.subarray(end)),
  };
}
