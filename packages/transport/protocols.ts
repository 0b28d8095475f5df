import { MAX_MESSAGE_LENGTH, PROTOCOL_V1 } from '@korvel/messages';
import { concatBytes } from '@korvel/utils';
import { TRANSPORT_ERROR } from './results';

export type DecodedChunk = {
  messageType: number;
  /** Of the whole message, as its header announces it. */
  length: number;
  /** What the given bytes hold of it. */
  payload: Uint8Array;
  header: Uint8Array;
};

export type TransportProtocol = {
  name: 'v1' | 'v2' | 'bridge';
  encode: (message: Uint8Array, options: { messageType: number }) => Uint8Array;
  decode: (bytes: Uint8Array) => DecodedChunk;
  /** What the first chunk and what every later one begins with. */
  getHeaders: (framed: Uint8Array) => [first: Uint8Array, continuation: Uint8Array];
};

/** Whether there is a header, and one that announces a length to believe. */
export function checkLength(bytes: Uint8Array, headerLength: number, lengthOffset: number): number {
  if (bytes.length < headerLength) throw new Error(TRANSPORT_ERROR.PROTOCOL_MALFORMED);
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const length = view.getUint32(lengthOffset);
  if (length > MAX_MESSAGE_LENGTH) throw new Error(`${length} bytes are too long for a message`);
  return length;
}

const { FIRST, CONTINUATION, HEADER_LENGTH } = PROTOCOL_V1;

const writeHeader = (marker: readonly number[], messageType: number, length: number) => {
  const header = new Uint8Array(marker.length + 6);
  header.set(marker);
  const view = new DataView(header.buffer, marker.length);
  view.setUint16(0, messageType);
  view.setUint32(2, length);
  return header;
};

export const v1: TransportProtocol = {
  name: 'v1',
  encode: (message, { messageType }) =>
    concatBytes(writeHeader(FIRST, messageType, message.length), message),
  decode(bytes) {
    if (FIRST.some((byte, index) => bytes[index] !== byte))
      throw new Error(TRANSPORT_ERROR.PROTOCOL_MALFORMED);
    const length = checkLength(bytes, HEADER_LENGTH, FIRST.length + 2);
    return {
      messageType: (bytes[FIRST.length]! << 8) | bytes[FIRST.length + 1]!,
      length,
      payload: bytes.subarray(HEADER_LENGTH, HEADER_LENGTH + length),
      header: bytes.slice(0, HEADER_LENGTH),
    };
  },
  getHeaders: (framed) => [framed.slice(0, HEADER_LENGTH), Uint8Array.from(CONTINUATION)],
};

/** For daemons that take a message without marker and chunks: type, length, message. */
export const bridge: TransportProtocol = {
  name: 'bridge',
  encode: (message, { messageType }) =>
    concatBytes(writeHeader([], messageType, message.length), message),
  decode(bytes) {
    const length = checkLength(bytes, 6, 2);
    return {
      messageType: (bytes[0]! << 8) | bytes[1]!,
      length,
      payload: bytes.subarray(6, 6 + length),
      header: bytes.slice(0, 6),
    };
  },
  getHeaders: (framed) => [framed.slice(0, 6), new Uint8Array()],
};
