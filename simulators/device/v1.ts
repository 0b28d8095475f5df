// In protocol v1 each frame is one message, in plain.
import { type MessageRecord, PROTOCOL_V1, protobufManager } from '@korvel/messages';
import { concatBytes } from '@korvel/utils';
import { serve } from './engine';
import { Inbox } from './host';
import type { Runtime, WalletSession } from './runtime';

export function writeV1(type: string, message: MessageRecord): Uint8Array {
  const { messageType, message: body } = protobufManager.encode(type, message);
  const header = new Uint8Array(PROTOCOL_V1.HEADER_LENGTH);
  header.set(PROTOCOL_V1.FIRST);
  const view = new DataView(header.buffer);
  view.setUint16(2, messageType);
  view.setUint32(4, body.length);
  return concatBytes(header, body);
}

export function readV1(frame: Uint8Array) {
  const type = new DataView(frame.buffer, frame.byteOffset).getUint16(2);
  return protobufManager.decode(type, frame.subarray(PROTOCOL_V1.HEADER_LENGTH));
}

export function startV1(
  device: Runtime,
  send: (frame: Uint8Array) => void,
  afterEach: () => Promise<void>,
) {
  const inbox = new Inbox();
  const answer = (type: string, message: MessageRecord) => send(writeV1(type, message));
  let session: WalletSession | undefined;

  const run = async () => {
    for (;;) {
      const request = await inbox.next();
      if (request.type === 'Initialize') {
        const wanted = request.message.session_id;
        session = device.openSession(typeof wanted === 'string' ? wanted : undefined);
      }
      session ??= device.openSession();
      await serve(device, { protocol: 'v1', inbox, answer }, request, session);
      await afterEach();
    }
  };
  run().catch(() => {}); // the cable is out

  return {
    receive(frame: Uint8Array) {
      try {
        inbox.put(readV1(frame));
      } catch {
        answer('Failure', { code: 'Failure_UnexpectedMessage', message: 'Unknown message' });
      }
    },
    close: () => inbox.close(),
  };
}
