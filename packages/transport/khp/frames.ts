// Frames of the encrypted protocol as `@korvel/messages/khp` lays them out.
import { KHP_CONTINUATION } from '@korvel/messages/khp';
import { concatBytes, equalBytes } from '@korvel/utils';
import type { TransportProtocol } from '../protocols';
import { TRANSPORT_ERROR } from '../results';

const HEADER_LENGTH = 6;
const CRC_LENGTH = 4;

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, index) => {
  let value = index;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >>> 1) ^ 0xedb88320 : value >>> 1;
  return value;
});

/** CRC-32 of IEEE 802.3 over several pieces. */
function crc32(...pieces: Uint8Array[]): Uint8Array {
  let crc = 0xffffffff;
  for (const piece of pieces)
    for (let index = 0; index < piece.length; index++)
      crc = (crc >>> 8) ^ CRC_TABLE[(crc ^ piece[index]!) & 0xff]!;
  const bytes = new Uint8Array(CRC_LENGTH);
  new DataView(bytes.buffer).setUint32(0, ~crc >>> 0);
  return bytes;
}

export type KhpHeader = {
  controlByte: number;
  sequenceBit: 0 | 1;
  /** The sequence bit that the sender expects next: it acknowledges what came before. */
  expectedBit: 0 | 1;
  channel: Uint8Array;
};

export function writeFrame(header: KhpHeader, payload: Uint8Array): Uint8Array {
  const start = new Uint8Array(HEADER_LENGTH);
  start[0] = header.controlByte;
  start[1] = header.sequenceBit | (header.expectedBit << 1);
  start.set(header.channel, 2);
  new DataView(start.buffer).setUint16(4, payload.length + CRC_LENGTH);
  return concatBytes(start, payload, crc32(start, payload));
}

export const readKhpHeader = (header: Uint8Array): KhpHeader => ({
  controlByte: header[0]!,
  sequenceBit: (header[1]! & 1) as 0 | 1,
  expectedBit: ((header[1]! >>> 1) & 1) as 0 | 1,
  channel: header.slice(2, 4),
});

type Received = { header: Uint8Array; payload: Uint8Array };

export const getCRC = (payload: Uint8Array): Uint8Array => payload.slice(-CRC_LENGTH);
export const getContent = (payload: Uint8Array): Uint8Array => payload.subarray(0, -CRC_LENGTH);

export function validateCrc({ header, payload }: Received): void {
  if (
    payload.length < CRC_LENGTH ||
    !equalBytes(crc32(header, getContent(payload)), getCRC(payload))
  )
    throw new Error('Invalid CRC');
}

const getHeaders: TransportProtocol['getHeaders'] = (frame) => [
  frame.slice(0, HEADER_LENGTH),
  Uint8Array.of(KHP_CONTINUATION, frame[2]!, frame[3]!),
];

/** Cuts and joins frames like plain messages; what is in them the codec knows. */
export const v2: TransportProtocol = {
  name: 'v2',
  encode: (frame) => frame,
  decode(bytes) {
    // Control bytes are small: anything else is the middle of a frame or another protocol.
    if (bytes.length < HEADER_LENGTH || bytes[0]! >= KHP_CONTINUATION)
      throw new Error(TRANSPORT_ERROR.PROTOCOL_MALFORMED);
    const length = (bytes[4]! << 8) | bytes[5]!;
    return {
      messageType: bytes[0]!,
      length,
      payload: bytes.subarray(HEADER_LENGTH, HEADER_LENGTH + length),
      header: bytes.slice(0, HEADER_LENGTH),
    };
  },
  getHeaders,
};
