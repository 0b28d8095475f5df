// Carries one framed message to a device and brings the framed answer back. The daemon holds no keys: of
// the encrypted protocol it knows frames and acknowledgements alone.

import { KHP_CONTROL_BYTE, type KhpBridgeState } from '@korvel/messages/khp';
import { TRANSPORT_ERROR } from '@korvel/transport';
import {
  Assembler,
  type Cable,
  cutIntoChunks,
  readKhpFrame,
  readV1,
  Unplugged,
  writeKhpFrame,
  writeV1,
} from '@velto-simulators/device';
import { BridgeError } from './errors';

export type ProtocolName = 'v1' | 'v2' | 'bridge';
export type ProtocolMessage = {
  protocol: ProtocolName;
  data: string;
  khpState?: Partial<KhpBridgeState>;
};

// Firmware comes this way, so the quick conversions are worth having.
const toBytes = (hex: string) => Buffer.from(hex, 'hex');
const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

const { CHANNEL_REQUEST, CHANNEL_RESPONSE, ACK_MESSAGE, ERROR } = KHP_CONTROL_BYTE;
const REPEAT_AFTER = 1000;
const ATTEMPTS = 10;
const SETTLING_TIME = 500;

async function write(cable: Cable, frame: Uint8Array) {
  for (const chunk of cutIntoChunks(frame, cable.chunkSize)) await cable.write(chunk);
}

async function read(cable: Cable, signal: AbortSignal): Promise<Uint8Array> {
  const assembler = new Assembler();
  for (;;) {
    const frame = assembler.add(await cable.read(signal));
    if (frame) return frame;
  }
}

type Exchange = { cable: Cable; message: ProtocolMessage; signal: AbortSignal };

/** Tells what a frame of the device means for a host in this state. */
function judge(bytes: Uint8Array, state: KhpBridgeState) {
  const frame = readKhpFrame(bytes);
  if (!frame || frame.channel !== Number.parseInt(state.channel, 16)) return undefined;
  if (frame.kind === ACK_MESSAGE) return { frame, is: 'acknowledgement' as const };
  if (frame.kind === ERROR || frame.kind === CHANNEL_RESPONSE)
    return { frame, is: 'answer' as const };
  if (frame.id === state.recentMessage) return { frame, is: 'repetition' as const };
  const isExpected =
    state.expectedResponses.includes(frame.kind) && frame.sequenceBit === state.recvBit;
  return isExpected ? { frame, is: 'answer' as const } : undefined;
}

const acknowledge = (cable: Cable, channel: number, sequenceBit: number) =>
  write(
    cable,
    writeKhpFrame({
      kind: ACK_MESSAGE,
      sequenceBit: 0,
      expectedBit: sequenceBit ^ 1,
      channel,
      payload: new Uint8Array(),
    }),
  );

/** Repeats a frame until the device has it. */
function insist(cable: Cable, frame: Uint8Array, giveUp: () => void) {
  let attempts = 1;
  const timer = setInterval(() => {
    if (++attempts > ATTEMPTS) return giveUp();
    write(cable, frame).catch(() => {}); // whoever reads notices
  }, REPEAT_AFTER);
  return () => clearInterval(timer);
}

async function callKhp({ cable, message, signal }: Exchange): Promise<ProtocolMessage> {
  const state = message.khpState as KhpBridgeState;
  const sent = toBytes(message.data);
  const leaving = new AbortController();
  const stop = sent.length
    ? insist(cable, sent, () =>
        leaving.abort(new BridgeError(TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER)),
      )
    : () => {};
  try {
    if (sent.length) await write(cable, sent);
    for (;;) {
      const bytes = await read(cable, AbortSignal.any([signal, leaving.signal]));
      const judged = judge(bytes, state);
      if (!judged) continue;
      const { frame, is } = judged;
      const isTaken =
        sent[0] === CHANNEL_REQUEST
          ? frame.kind === CHANNEL_RESPONSE
          : frame.expectedBit !== ((sent[1] ?? 0) & 1);
      if (isTaken) stop();
      if (is === 'acknowledgement') continue;
      const isNumbered = frame.kind !== ERROR && frame.kind !== CHANNEL_RESPONSE;
      if (isNumbered && (is === 'repetition' || !state.isPiggybackAckEnabled))
        await acknowledge(cable, frame.channel, frame.sequenceBit);
      if (is === 'repetition') continue;
      return {
        protocol: 'v2',
        data: toHex(bytes),
        khpState: { recentMessage: isNumbered ? frame.id : state.recentMessage },
      };
    }
  } finally {
    stop();
  }
}

/** The device may still answer a call that its host gave up, and nobody may take that for another answer. */
async function settle(cable: Cable) {
  await write(cable, writeV1('Cancel', {}));
  const quiet = () => AbortSignal.timeout(SETTLING_TIME);
  for (;;) {
    const { type, message } = readV1(await read(cable, quiet()));
    if (type === 'Failure' && message.code === 'Failure_ActionCancelled') return;
  }
}

async function callV1({ cable, message, signal }: Exchange): Promise<ProtocolMessage> {
  if (message.data) await write(cable, toBytes(message.data));
  try {
    return { protocol: message.protocol, data: toHex(await read(cable, signal)) };
  } catch (error) {
    const isGivenUp = signal.reason?.code === TRANSPORT_ERROR.ABORTED_BY_SIGNAL;
    if (isGivenUp && message.data) await settle(cable).catch(() => {}); // silence is fine too
    throw error;
  }
}

const asBridgeError = (error: unknown) =>
  error instanceof Unplugged
    ? new BridgeError(TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION)
    : error;

/** Sends the message, unless there is none, and waits for an answer. */
export async function call(exchange: Exchange): Promise<ProtocolMessage> {
  try {
    return await (exchange.message.protocol === 'v2' ? callKhp(exchange) : callV1(exchange));
  } catch (error) {
    throw asBridgeError(error);
  }
}

export async function post({ cable, message }: Omit<Exchange, 'signal'>): Promise<ProtocolMessage> {
  try {
    await write(cable, toBytes(message.data));
    return { protocol: message.protocol, data: '' };
  } catch (error) {
    throw asBridgeError(error);
  }
}
