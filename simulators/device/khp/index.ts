// This is the device's side of the encrypted protocol, which `@korvel/messages/khp` describes.
import { type MessageRecord, protobufManager } from '@korvel/messages';
import {
  createNoiseHandshake,
  KHP_BROADCAST_CHANNEL,
  KHP_CONTROL_BYTE,
  KHP_ERROR,
  KHP_TRUST,
  KhpPairingMethod,
  type NoiseHandshake,
  type NoiseTransport,
  writeProperties,
} from '@korvel/messages/khp';
import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { serve } from '../engine';
import { type Host, Inbox } from '../host';
import type { Runtime, WalletSession } from '../runtime';
import { FrameLane } from './channel';
import { readCredential } from './credentials';
import { type Frame, readFrame, writeFrame } from './frames';
import { Pairing } from './pairing';
import { sessions } from './sessions';

const { CHANNEL_REQUEST, CHANNEL_RESPONSE, HANDSHAKE, ENCRYPTED, ACK_MESSAGE, ERROR } =
  KHP_CONTROL_BYTE;
const MAX_CHANNELS = 10;
// The handshake has these frames, and the encryption's own count begins after them.
const HANDSHAKE_FRAMES = { host: 2, device: 1 };

type Link = {
  send: (frame: Uint8Array) => void;
  hasUnread: () => boolean;
  afterEach: () => Promise<void>;
};

type Channel = {
  lane: FrameLane;
  noise: NoiseHandshake;
  cipher?: NoiseTransport;
  inbox: Inbox;
  host?: Host;
};

export function startKhp(device: Runtime, link: Link) {
  const channels = new Map<number, Channel>();
  let lastRequest: { nonce: string; response: Uint8Array } | undefined;
  let lastChannel = 0;
  const leaving = new AbortController();

  const sendError = (channel: number, code: number) =>
    link.send(
      writeFrame({
        kind: ERROR,
        sequenceBit: 0,
        expectedBit: 0,
        channel,
        payload: Uint8Array.of(code),
      }),
    );

  const closeChannel = (id: number) => {
    const channel = channels.get(id);
    channels.delete(id);
    channel?.lane.close();
    channel?.inbox.close();
  };

  const fail = (id: number, code: number) => {
    closeChannel(id);
    sendError(id, code);
  };

  function openChannel({ payload: nonce }: Frame) {
    if (nonce.length !== 8) return;
    if (lastRequest?.nonce === bytesToHex(nonce)) return link.send(lastRequest.response);
    // One host sits at this end: what an earlier channel still wanted to say is of no use, and whoever
    // left in the middle of a request keeps nobody waiting.
    for (const [id, { lane, host }] of channels)
      if (host && device.servedHost === host) closeChannel(id);
      else lane.close();
    if (channels.size >= MAX_CHANNELS) closeChannel([...channels.keys()][0]!);
    lastChannel = (lastChannel % (KHP_BROADCAST_CHANNEL - 1)) + 1;
    const id = lastChannel;
    const offer = concatBytes(
      Uint8Array.of(id >> 8, id & 0xff),
      writeProperties({
        internal_model: device.state.model,
        model_variant: device.state.unitColor,
        protocol_version_major: 1,
        protocol_version_minor: 0,
        pairing_methods: device.state.pairingMethods.map((name) => KhpPairingMethod[name]),
      }),
    );
    channels.set(id, {
      lane: new FrameLane(id, link),
      noise: createNoiseHandshake({
        isInitiator: false,
        prologue: offer,
        staticKey: () => hexToBytes(device.state.khpStaticKey),
      }),
      inbox: new Inbox(),
    });
    const response = writeFrame({
      kind: CHANNEL_RESPONSE,
      sequenceBit: 0,
      expectedBit: 0,
      channel: KHP_BROADCAST_CHANNEL,
      payload: concatBytes(nonce, offer),
    });
    lastRequest = { nonce: bytesToHex(nonce), response };
    link.send(response);
  }

  async function beginHandshake(id: number, { lane, noise }: Channel, mayUnlock: boolean) {
    if (device.isLocked) {
      if (!mayUnlock) return fail(id, KHP_ERROR.KhpDeviceLocked);
      try {
        await device.askPinQuietly((question) => device.display.ask(question, leaving.signal));
      } catch {
        return fail(id, KHP_ERROR.KhpDeviceLocked);
      }
    }
    lane.send(HANDSHAKE, () => noise.write());
  }

  function finishHandshake(channel: Channel, payload: Uint8Array) {
    const credential = channel.noise.read(payload);
    const cipher = channel.noise.finish();
    channel.cipher = cipher;
    const hostKey = cipher.remoteStaticPublicKey;
    const trust = credential.length
      ? readCredential(device.state, hostKey, credential)
      : KHP_TRUST.NONE;
    const send = (plaintext: Uint8Array) =>
      channel.lane.send(ENCRYPTED, (number) =>
        cipher.encrypt(number - HANDSHAKE_FRAMES.device, plaintext),
      );
    send(Uint8Array.of(trust));
    const pairing = new Pairing({ handshakeHash: cipher.handshakeHash, hostKey, trust });
    converse(channel, pairing, send).catch(() => {}); // the channel is closed
  }

  async function converse(
    channel: Channel,
    pairing: Pairing,
    send: (plaintext: Uint8Array) => void,
  ) {
    const { inbox } = channel;
    const wallets = new Map<number, WalletSession>();
    device.on('walletsForgotten', () => wallets.clear());
    let walletSession = 0;
    const answer = (type: string, message: MessageRecord) => {
      const { messageType, message: body } = protobufManager.encode(type, message);
      const head = Uint8Array.of(walletSession, messageType >> 8, messageType & 0xff);
      send(concatBytes(head, body));
    };
    const { KhpCredentialRequest } = pairing.handlers;
    const host: Host = {
      protocol: 'khp',
      inbox,
      answer,
      handlers: (usual) =>
        pairing.isOver ? { ...usual, ...sessions, KhpCredentialRequest } : pairing.handlers,
    };
    channel.host = host;
    for (;;) {
      const request = await inbox.next();
      walletSession = request.walletSession ?? 0;
      const session = wallets.get(walletSession) ?? { id: `${walletSession}` };
      wallets.set(walletSession, session);
      await serve(device, host, request, session);
      await link.afterEach();
    }
  }

  function takeMessage(channel: Channel, number: number, payload: Uint8Array) {
    const plaintext = channel.cipher!.decrypt(number - HANDSHAKE_FRAMES.host, payload);
    const type = (plaintext[1]! << 8) | plaintext[2]!;
    const walletSession = plaintext[0];
    try {
      channel.inbox.put({ ...protobufManager.decode(type, plaintext.subarray(3)), walletSession });
    } catch {
      channel.inbox.put({ type: 'unknown', message: {}, walletSession });
    }
  }

  function receive(bytes: Uint8Array) {
    const frame = readFrame(bytes);
    if (!frame) return; // damaged: it comes again
    if (frame.kind === CHANNEL_REQUEST) return openChannel(frame);
    const id = frame.channel;
    const channel = channels.get(id);
    if (!channel) return sendError(id, KHP_ERROR.KhpUnallocatedChannel);
    const { lane } = channel;
    lane.noteExpected(frame.expectedBit);
    if (frame.kind === ACK_MESSAGE) return;
    if (channel.host && device.isServingAnother(channel.host))
      return sendError(id, KHP_ERROR.KhpTransportBusy);
    const novelty = lane.judge(frame);
    if (novelty === 'known') return lane.acknowledge();
    if (novelty === 'wrong') return fail(id, KHP_ERROR.KhpDecryptionFailed);
    const isInOrder = frame.kind === (channel.cipher ? ENCRYPTED : HANDSHAKE);
    if (!isInOrder) return fail(id, KHP_ERROR.KhpDecryptionFailed);
    const number = lane.take(frame);
    lane.acknowledge();
    try {
      if (channel.cipher) takeMessage(channel, number, frame.payload);
      else if (number === 0)
        void beginHandshake(id, channel, channel.noise.read(frame.payload)[0] === 1);
      else finishHandshake(channel, frame.payload);
    } catch {
      fail(id, KHP_ERROR.KhpDecryptionFailed);
    }
  }

  return {
    receive,
    close() {
      leaving.abort();
      for (const id of [...channels.keys()]) closeChannel(id);
    },
  };
}
