// Device messages into the chunks of a link, and back.
import { type DecodedMessage, type MessageRecord, protobufManager } from '@korvel/messages';
import { bytesToHex } from '@korvel/utils';
import { khp } from './khp/codec';
import type { KhpState } from './khp/state';
import type { TransportProtocol } from './protocols';
import { error, success, TRANSPORT_ERROR, type TransportResult } from './results';

export type ChunkWriter = (
  chunk: Uint8Array,
  options?: { signal?: AbortSignal },
) => Promise<TransportResult>;
export type ChunkReader = (options?: {
  signal?: AbortSignal;
}) => Promise<TransportResult<Uint8Array>>;

export type ReceivedMessage = {
  messageType: number;
  payload: Uint8Array;
  header: Uint8Array;
  length: number;
};

export type MessageToSend = {
  name: string;
  data: MessageRecord;
  protocol: TransportProtocol;
  khpState?: KhpState;
};

/** What the oldest devices can take in one message, but for firmware. */
const USUAL_LIMIT = 8192;

export function buildMessage({ name, data, protocol, khpState }: MessageToSend): Uint8Array {
  if (protocol.name === 'v2')
    return khp.encode({
      messageName: name,
      data,
      khpState,
      protobufEncoder: protobufManager.encode,
    });
  const { messageType, message } = protobufManager.encode(name, data);
  if (name !== 'FirmwareUpload' && message.length > USUAL_LIMIT)
    console.error(`Message size exceeds ${USUAL_LIMIT} bytes: ${name} ${message.length}`);
  return protocol.encode(message, { messageType });
}

/** With a size of 0 the link cuts by itself and gets the message whole. */
export function createChunks(
  bytes: Uint8Array,
  continuation: Uint8Array,
  size: number,
): Uint8Array[] {
  if (size === 0 || bytes.length === size) return [bytes];
  if (bytes.length < size) {
    const chunk = new Uint8Array(size);
    chunk.set(bytes);
    return [chunk];
  }
  const room = size - continuation.length;
  const count = 1 + Math.ceil((bytes.length - size) / room);
  // One buffer for all chunks: a firmware image has fifty thousand.
  const buffer = new Uint8Array(count * size);
  buffer.set(bytes.subarray(0, size));
  const chunks = [buffer.subarray(0, size)];
  for (let offset = size; offset < bytes.length; offset += room) {
    const start = chunks.length * size;
    buffer.set(continuation, start);
    buffer.set(bytes.subarray(offset, offset + room), start + continuation.length);
    chunks.push(buffer.subarray(start, start + size));
  }
  return chunks;
}

export async function sendChunks(
  chunks: readonly Uint8Array[],
  writer: ChunkWriter,
): Promise<TransportResult> {
  for (const chunk of chunks) {
    const result = await writer(chunk);
    if (!result.success) return result;
  }
  return success(undefined);
}

function beginsWith(bytes: Uint8Array, start: Uint8Array): boolean {
  if (bytes.length < start.length) return false;
  for (let index = 0; index < start.length; index++)
    if (bytes[index] !== start[index]) return false;
  return true;
}

export async function receive(
  reader: ChunkReader,
  protocol: TransportProtocol,
): Promise<TransportResult<ReceivedMessage>> {
  const first = await reader();
  if (!first.success) return first;
  try {
    const { messageType, length, payload: start, header } = protocol.decode(first.payload);
    const [, continuation] = protocol.getHeaders(first.payload);
    const payload = new Uint8Array(length);
    payload.set(start.subarray(0, length));
    let filled = start.length;
    while (filled < length) {
      const next = await reader();
      if (!next.success) return next;
      const chunk = next.payload;
      if (beginsWith(chunk, continuation)) {
        const content = chunk.subarray(continuation.length, continuation.length + length - filled);
        payload.set(content, filled);
        filled += chunk.length - continuation.length;
      } else if (beginsWith(chunk, header)) {
        // The device has started the same message again.
        filled = start.length;
      } else {
        const found = bytesToHex(chunk.subarray(0, continuation.length));
        throw new Error(`Unexpected chunkHeader ${found}`);
      }
    }
    return success({ messageType, payload, header, length });
  } catch (cause) {
    const { message } = cause as Error;
    return error({ code: TRANSPORT_ERROR.PROTOCOL_MALFORMED, message });
  }
}

export async function receiveAndParse(
  reader: ChunkReader,
  protocol: TransportProtocol,
): Promise<TransportResult<DecodedMessage>> {
  const received = await receive(reader, protocol);
  if (!received.success) return received;
  const { messageType, payload } = received.payload;
  return success(protobufManager.decode(messageType, payload));
}
