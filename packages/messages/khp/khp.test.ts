import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { describe, expect, it } from 'vitest';
import { createCpaceShare, createNoiseHandshake, deriveCpaceKey, pairingCode } from '.';
import { calculateGenerator } from './cpace';
import vectors from './vectors.json';

describe('Noise XX', () => {
  const { initiator, responder, messages, handshakeHash } = vectors.noise;
  const party = (isInitiator: boolean, own: typeof initiator) =>
    createNoiseHandshake({
      isInitiator,
      prologue: hexToBytes(own.prologue),
      staticKey: () => hexToBytes(own.static),
      ephemeralKey: hexToBytes(own.ephemeral),
    });

  it('writes and reads the published handshake', () => {
    const host = party(true, initiator);
    const device = party(false, responder);
    messages.slice(0, 3).forEach(({ payload, ciphertext }, index) => {
      const [from, to] = index % 2 ? [device, host] : [host, device];
      const message = from.write(hexToBytes(payload));
      expect(bytesToHex(message)).toBe(ciphertext);
      expect(bytesToHex(to.read(message))).toBe(payload);
    });
    const ends = { host: host.finish(), device: device.finish() };
    expect(bytesToHex(ends.host.handshakeHash)).toBe(handshakeHash);
    messages.slice(3).forEach(({ payload, ciphertext }, index) => {
      const [from, to] = index % 2 ? [ends.host, ends.device] : [ends.device, ends.host];
      const nonce = index >> 1;
      expect(bytesToHex(from.encrypt(nonce, hexToBytes(payload)))).toBe(ciphertext);
      expect(bytesToHex(to.decrypt(nonce, hexToBytes(ciphertext)))).toBe(payload);
      expect(() => to.decrypt(nonce + 1, hexToBytes(ciphertext))).toThrow();
    });
  });

  it('stops when somebody changed a byte, or the prologue', () => {
    const host = party(true, initiator);
    const device = party(false, { ...responder, prologue: '00' });
    device.read(host.write());
    expect(() => host.read(device.write())).toThrow();
  });
});

describe('CPace', () => {
  const { exchange, smallOrderPoints } = vectors.cpace;
  const hex = (name: keyof typeof exchange) => hexToBytes(exchange[name]);
  const context = {
    password: hex('password'),
    channel: hex('channel'),
    sessionId: hex('sessionId'),
  };
  const sent = {
    initiator: { publicKey: hex('Ya'), associatedData: hex('ADa') },
    responder: { publicKey: hex('Yb'), associatedData: hex('ADb') },
  };

  it('gives both sides the published key', () => {
    expect(bytesToHex(calculateGenerator(context))).toBe(exchange.generator);
    expect(bytesToHex(createCpaceShare(context, hex('ya')).publicKey)).toBe(exchange.Ya);
    for (const [own, remote] of [
      ['ya', 'Yb'],
      ['yb', 'Ya'],
    ] as const) {
      const { sessionId } = context;
      const keys = { secretKey: hex(own), remotePublicKey: hex(remote) };
      const key = deriveCpaceKey({ ...keys, sessionId, ...sent });
      expect(bytesToHex(key)).toBe(exchange.keyInitiatorResponder);
    }
  });

  it.each(smallOrderPoints)('refuses the point %s', (point) => {
    const { sessionId } = context;
    const keys = { secretKey: hex('ya'), remotePublicKey: hexToBytes(point) };
    expect(() => deriveCpaceKey({ ...keys, sessionId, ...sent })).toThrow();
  });
});

it('shows another code when the handshake, the secret or the challenge is another', () => {
  const [a, b] = [utf8ToBytes('a'), utf8ToBytes('b')];
  const codes = [pairingCode(a, a, a), pairingCode(b, a, a), pairingCode(a, b, a)];
  for (const code of codes) expect(code).toMatch(/^\d{6}$/);
  expect(new Set([...codes, pairingCode(a, a, b)]).size).toBe(4);
});
