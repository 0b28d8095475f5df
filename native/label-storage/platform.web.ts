// In the browser the labels' database runs in a worker. Windows of one browser have the same files, which
// only one worker can hold: the others speak with that one, and take over when its window closes.
import type { DbWorkerInput, DbWorkerOutput } from '@evolu/common/local-first';
import { getFileName, type RelayConnectionEvent } from '@velto-common/velto-sync';
import type { DatabasePlatform } from '@velto-common/velto-sync/database';

type FromWorker = DbWorkerOutput | { relayEvent: RelayConnectionEvent };
type Message =
  { toWorker: DbWorkerInput } | { fromWorker: FromWorker } | { isHere: true } | { isThere: true };

export const platform: DatabasePlatform = {
  openWorker(name, onRelayEvent) {
    const file = `velto-labels-${getFileName(name)}`;
    const channel = new BroadcastChannel(file);
    const closing = new AbortController();
    const waiting: DbWorkerInput[] = [];
    /** What a worker has to know before anything else. */
    let init: DbWorkerInput | undefined;
    let owner: DbWorkerInput | undefined;
    let own: Worker | undefined;
    let isThere = false;
    let listener = (_message: DbWorkerOutput) => {};

    const receive = (message: FromWorker) => {
      if ('relayEvent' in message) onRelayEvent(message.relayEvent);
      else listener(message);
    };
    const flush = () => {
      for (const message of waiting.splice(0)) post(message);
    };
    const post = (message: DbWorkerInput) => {
      if (own) own.postMessage(message);
      else if (isThere) channel.postMessage({ toWorker: message } satisfies Message);
      else waiting.push(message);
    };

    channel.onmessage = ({ data }: MessageEvent<Message>) => {
      if ('toWorker' in data) own?.postMessage(data.toWorker);
      else if ('fromWorker' in data) receive(data.fromWorker);
      else if ('isThere' in data && own) channel.postMessage({ isHere: true } satisfies Message);
      else if ('isHere' in data) {
        isThere = true;
        flush();
      }
    };
    channel.postMessage({ isThere: true } satisfies Message);

    const hold = async () => {
      const started = new Worker('/label-storage/worker.js', { type: 'module' });
      started.onmessage = ({ data }: MessageEvent<FromWorker>) => {
        channel.postMessage({ fromWorker: data } satisfies Message);
        receive(data);
      };
      started.onerror = ({ message }) =>
        receive({ type: 'onError', error: { type: 'TransferableError', error: message } });
      own = started;
      if (isThere) for (const message of [init, owner]) if (message) own.postMessage(message);
      flush();
      channel.postMessage({ isHere: true } satisfies Message);
      await new Promise((resolve) => closing.signal.addEventListener('abort', resolve));
      started.terminate();
    };
    const held = navigator.locks.request(file, { signal: closing.signal }, hold).catch(() => {});

    return {
      worker: {
        postMessage(message) {
          if (message.type === 'init') init = message;
          if (message.type === 'useOwner') owner = message.use ? message : undefined;
          post(message);
        },
        onMessage: (heard) => {
          listener = heard;
        },
      },
      async close() {
        closing.abort();
        channel.close();
        await held;
      },
    };
  },
};
