import { createDeferred, type Deferred } from '@korvel/utils';
import { error, success, TRANSPORT_ERROR, type TransportResult } from '../results';

/** More than the chunks of the longest message. What a device sends on and on, unasked, is dropped. */
const LONGEST_QUEUE = 2 ** 16;

/** Messages that arrive by themselves, until somebody reads them: a queue for each device. */
export function readMessageBuffer() {
  const messages = new Map<string, Uint8Array[]>();
  const readers = new Map<string, Deferred<TransportResult<Uint8Array>>>();

  return {
    onMessage(key: string, bytes: Uint8Array): void {
      const reader = readers.get(key);
      readers.delete(key);
      reader?.resolve(success(bytes));
      if (reader) return;
      const queue = messages.get(key) ?? [];
      if (queue.length < LONGEST_QUEUE) queue.push(bytes);
      messages.set(key, queue);
    },

    async read(key: string, signal?: AbortSignal): Promise<TransportResult<Uint8Array>> {
      const next = messages.get(key)?.shift();
      if (next) return success(next);
      const waiting = readers.get(key);
      if (waiting) return waiting.promise;
      const reader = createDeferred<TransportResult<Uint8Array>>();
      readers.set(key, reader);
      const onAbort = () => {
        // At once, so that a message that comes now is kept for the next reader.
        if (readers.get(key) === reader) readers.delete(key);
        reader.resolve(error({ code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL }));
      };
      signal?.addEventListener('abort', onAbort, { once: true });
      if (signal?.aborted) onAbort();
      try {
        return await reader.promise;
      } finally {
        signal?.removeEventListener('abort', onAbort);
      }
    },

    cancelRead(key: string): void {
      readers.get(key)?.resolve(error({ code: TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER }));
      readers.delete(key);
      messages.delete(key);
    },
  };
}
