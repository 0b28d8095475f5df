import { type MessageRecord, protobufManager } from '@korvel/messages';
import {
  createNoiseHandshake,
  KHP_CONTROL_BYTE,
  KHP_TRUST,
  writeProperties,
} from '@korvel/messages/khp';
import { bytesToHex, concatBytes } from '@korvel/utils';
import { x25519 } from '@noble/curves/ed25519.js';
import { expect, it } from 'vitest';
import { khp } from './codec';
import { getContent, v2, writeFrame } from './frames';
import { KhpState } from './state';

const properties = {
  internal_model: 'QF30',
  model_variant: 1,
  protocol_version_major: 1,
  protocol_version_minor: 0,
  pairing_methods: [],
};

it.each([
  ['a device that it knows', true],
  ['a stranger', false],
])('believes %s that they are paired: %s', (_, isKnown) => {
  const key = new Uint8Array(32).fill(7);
  const khpState = new KhpState();
  const say = (messageName: string, data: MessageRecord = {}) => {
    const protobufEncoder = protobufManager.encode;
    return getContent(khp.encode({ messageName, data, khpState, protobufEncoder }).subarray(6));
  };
  const hear = (controlByte: number, payload: Uint8Array) => {
    const bits = { sequenceBit: khpState.recvBit, expectedBit: 0 } as const;
    const frame = writeFrame({ controlByte, ...bits, channel: khpState.channel }, payload);
    khp.decode(v2.decode(frame), protobufManager.decode, khpState);
    khpState.sync('recv', '');
  };

  const offer = concatBytes(Uint8Array.of(0, 1), writeProperties(properties));
  hear(KHP_CONTROL_BYTE.CHANNEL_RESPONSE, concatBytes(say('KhpCreateChannelRequest'), offer));
  const device = createNoiseHandshake({
    isInitiator: false,
    prologue: offer,
    staticKey: () => key,
  });
  device.read(say('KhpHandshakeInitRequest'));
  hear(KHP_CONTROL_BYTE.HANDSHAKE, device.write());
  const credential = {
    credential: '00',
    host_static_key: '08'.repeat(32),
    korvel_static_public_key: bytesToHex(x25519.getPublicKey(key)),
  };
  const known_credentials = isKnown ? [credential] : [];
  device.read(say('KhpHandshakeCompletionRequest', { known_credentials }));
  hear(
    KHP_CONTROL_BYTE.ENCRYPTED,
    device.finish().encrypt(0, Uint8Array.of(KHP_TRUST.AUTOCONNECT)),
  );

  expect(khpState).toMatchObject({ isPaired: isKnown, isAutoconnectPaired: isKnown });
});
