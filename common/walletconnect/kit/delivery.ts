// When the app ends, the library loses what sites ask, or has the user asked twice. Its functions are led another way here:
// a patch of its minified files would be longer than this room.
import { resolveAfter } from '@korvel/utils';
import type { IWalletKit } from '@reown/walletkit';
import type { EngineTypes, ICore, PendingRequestTypes } from '@walletconnect/types';

/** Milliseconds. */
const TRY_AGAIN_AFTER = 1000;
const LEFT_WITHIN = 2000;

type Delivery = { params: { data: object } };
type Relayer = ICore['relayer'] & {
  acknowledgePayload: (delivery: Delivery) => Promise<void>;
  onMessageEvent: (event: object) => Promise<void>;
};
type Connecting = ICore['relayer'] & {
  connect: () => Promise<void>;
  reconnectInProgress: boolean;
};

/**
 * An answer that goes out just after the connection has ended makes the library connect, and so does the end of the
 * connection a moment later. Nobody would read the first of the two, over which the relay may send what sites ask.
 */
export function connectOnce({ relayer }: ICore): void {
  const library = relayer as Connecting;
  const { connect } = library;
  const connectAlone = async () => {
    if (!relayer.connected) await connect.call(relayer);
  };
  let attempt: Promise<void> | undefined;
  library.connect = () => {
    // An attempt that is under way would end if the connection was closed meanwhile.
    relayer.transportExplicitlyClosed = false;
    attempt ??= connectAlone().finally(() => {
      attempt = undefined;
      // The library doesn't end this by itself where the answer was first, and would be slow to connect ever after.
      library.reconnectInProgress = false;
    });
    return attempt;
  };
}

type Messages = Relayer['messages'] & {
  persist: () => Promise<unknown>;
  setRelayerMessages: (messages: unknown) => Promise<void>;
  setRelayerMessagesWithoutClientAck: (messages: unknown) => Promise<void>;
};

/** The relay forgets a message once it is confirmed. To be called before the library starts. */
export function storeBeforeConfirming({ relayer }: ICore): void {
  const { acknowledgePayload, onMessageEvent } = relayer as Relayer;
  const storeAndConfirm = async (delivery: Delivery) => {
    // The library takes the message once more afterwards, and passes over what it has.
    await onMessageEvent.call(relayer, { ...delivery.params.data, transportType: 'relay' });
    // On a connection that has ended meanwhile, the library would open a second one, which nobody reads. Over the next one
    // the relay delivers the message again.
    if (relayer.connected) await acknowledgePayload.call(relayer, delivery);
  };
  const messages = relayer.messages as Messages;
  // One list tells what has come, the other what is still to be read. The app must not end between them.
  const persist = () =>
    Promise.all([
      messages.setRelayerMessages(messages.messages),
      messages.setRelayerMessagesWithoutClientAck(messages.messagesWithoutClientAck),
    ]);
  Object.assign(relayer, { acknowledgePayload: storeAndConfirm });
  Object.assign(messages, { persist });
}

type Asked = Pick<PendingRequestTypes.Struct, 'id' | 'topic' | 'params'>;
type Engine = IWalletKit['engine']['signClient']['engine'] & {
  onSessionRequest: (event: { topic: string; payload: Omit<Asked, 'topic'> }) => Promise<void>;
  onSessionDeleteRequest: (topic: string, payload: object) => Promise<void>;
  processRequestsQueue: () => Promise<void>;
  processSessionRequestQueue: () => void;
};
type History = ICore['history'] & { persist: () => Promise<void> };

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** Hands over what sites ask one by one, and each request once for every start until it is answered. */
export function handOverRequests({ core, engine: { signClient } }: IWalletKit): void {
  const engine = signClient.engine as Engine;
  const history = core.history as History;
  const { onSessionRequest, onSessionDeleteRequest, processRequestsQueue, respond } = engine;

  /** Sites choose the numbers of their requests, and may take one again. */
  const findAnswer = ({ id, topic, params }: Asked) => {
    const record = history.records.get(id);
    const isAnswered = record?.topic === topic && isSame(record.request.params, params);
    return isAnswered ? record.response : undefined;
  };
  const isKnown = (asked: Asked) =>
    !!findAnswer(asked) ||
    signClient.pendingRequest
      .getAll()
      .some(({ id, topic, params }) => isSame({ id, topic, params }, asked));

  let read = Promise.resolve();
  let handedOver: PendingRequestTypes.Struct | undefined;
  Object.assign(engine, {
    // A message counts as read when this is done. While an earlier one was read, it counted as read at once.
    processRequestsQueue() {
      read = read.then(processRequestsQueue);
      return read;
    },
    // After a start the library reads again what it had hardly finished, or is reading.
    async onSessionRequest(event: Parameters<typeof onSessionRequest>[0]) {
      const { topic, payload } = event;
      const { id, params } = payload;
      if (!isKnown({ id, topic, params })) await onSessionRequest(event);
    },
    // A site that leaves is gone once the relay has heard of it. Without a network that may be never, and whatever other
    // sites ask would not be read any more.
    async onSessionDeleteRequest(...site: Parameters<typeof onSessionDeleteRequest>) {
      await Promise.race([onSessionDeleteRequest(...site), resolveAfter(LEFT_WITHIN)]);
    },
    // The library's own queue stands still behind a request that it has handed over before.
    processSessionRequestQueue() {
      const [next] = signClient.pendingRequest.getAll();
      if (!next || next === handedOver) return;
      handedOver = next;
      const { id, topic } = next;
      const answer = findAnswer(next);
      if (!answer) signClient.events.emit('session_request', next);
      else engine.respond({ topic, response: { id, jsonrpc: '2.0', ...answer } }).catch(() => {});
    },
    async respond(answer: EngineTypes.RespondParams) {
      // The site may have its answer before the app hears that it was sent.
      await history.resolve(answer.response);
      await history.persist();
      const isAwaited = () => signClient.pendingRequest.keys.includes(answer.response.id);
      while (true) {
        try {
          return await respond(answer);
        } catch (error) {
          // Without a network the answer waits for it, as long as the site waits for the answer.
          if (!isAwaited()) throw error;
          await resolveAfter(TRY_AGAIN_AFTER);
        }
      }
    },
  });
  // A request that is over is answered by nobody, and would hold up the next.
  signClient.events.on('session_request_expire', () => engine.processSessionRequestQueue());
  // What came while the library started, and whatever came after it, would wait for ever.
  engine.processRelayMessageCache();
}
