// Messages lie on the cable in chunks of a fixed size: each message (or frame of the encrypted
// protocol) in one or more of them.
import { MAX_MESSAGE_LENGTH, PROTOCOL_V1 } from '@korvel/messages';
import { KHP_CONTINUATION } from '@korvel/messages/khp';

const KHP_HEADER = 6;
const [V1_A, V1_B] = PROTOCOL_V1.FIRST;
const [V1_CONTINUATION] = PROTOCOL_V1.CONTINUATION;

const view = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

export const isV1Start = (chunk: Uint8Array) => chunk[0] === V1_A && chunk[1] === V1_B;

export const isContinuation = (chunk: Uint8Array) =>
  chunk[0] === V1_CONTINUATION || chunk[0] === KHP_CONTINUATION;

/** The first chunk announces how many bytes the whole frame has. */
export function frameLength(first: Uint8Array): number {
  if (isV1Start(first)) return PROTOCOL_V1.HEADER_LENGTH + view(first).getUint32(4);
  return KHP_HEADER + view(first).getUint16(4);
}

/** Each further chunk begins with these bytes. */
const continuationOf = (first: Uint8Array) =>
  isV1Start(first)
    ? Uint8Array.of(V1_CONTINUATION)
    : Uint8Array.of(KHP_CONTINUATION, first[2]!, first[3]!);

export function cutIntoChunks(frame: Uint8Array, size: number): Uint8Array[] {
  const header = continuationOf(frame);
  const room = size - header.length;
  const count = 1 + Math.max(0, Math.ceil((frame.length - size) / room));
  // All chunks are views on one piece of memory.
  const bytes = new Uint8Array(count * size);
  bytes.set(frame.subarray(0, size));
  for (let index = 1, offset = size; index < count; index++, offset += room) {
    bytes.set(header, index * size);
    bytes.set(frame.subarray(offset, offset + room), index * size + header.length);
  }
  return Array.from({ length: count }, (_, index) =>
    bytes.subarray(index * size, (index + 1) * size),
  );
}

/** Puts frames together again; anything that does not belong is dropped. */
export class Assembler {
  private frame?: { bytes: Uint8Array; filled: number; header: Uint8Array };

  /** Gives the frame that this chunk completes, if it does. */
  add(chunk: Uint8Array): Uint8Array | undefined {
    if (isContinuation(chunk)) this.append(chunk);
    else this.begin(chunk);
    const { frame } = this;
    if (!frame || frame.filled < frame.bytes.length) return undefined;
    this.frame = undefined;
    return frame.bytes;
  }

  private begin(chunk: Uint8Array) {
    this.frame = undefined;
    if (chunk.length < PROTOCOL_V1.HEADER_LENGTH) return;
    const length = frameLength(chunk);
    if (length > MAX_MESSAGE_LENGTH) return;
    const bytes = new Uint8Array(length);
    bytes.set(chunk.subarray(0, length));
    this.frame = { bytes, filled: chunk.length, header: continuationOf(chunk) };
  }

  private append(chunk: Uint8Array) {
    const { frame } = this;
    if (!frame?.header.every((byte, index) => chunk[index] === byte)) return;
    const part = chunk.subarray(
      frame.header.length,
      frame.header.length + frame.bytes.length - frame.filled,
    );
    frame.bytes.set(part, frame.filled);
    frame.filled += part.length;
  }
}
