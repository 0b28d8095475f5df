import { PROTOCOL_V1, USB } from '@korvel/messages';
import { createChunks } from '../framing';
import { v2 } from '../khp/frames';
import { v1 } from '../protocols';

/**
 * For hosts that get whole messages: the packets that the device expects, one after the other in one
 * buffer.
 */
export function cutIntoPackets(framed: Uint8Array): Uint8Array {
  const protocol = framed[0] === PROTOCOL_V1.FIRST[0] ? v1 : v2;
  const [, continuation] = protocol.getHeaders(framed);
  const chunks = createChunks(framed, continuation, USB.CHUNK_SIZE);
  // Chunks are made as views on one buffer.
  return chunks.length === 1 ? chunks[0]! : new Uint8Array(chunks[0]!.buffer);
}
