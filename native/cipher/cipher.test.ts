import {
  type CipherChaCha20Poly1305,
  createCipheriv,
  createDecipheriv,
  type DecipherChaCha20Poly1305,
} from 'node:crypto';
import { plainAead } from '@korvel/messages/khp';
import { hexToBytes, utf8ToBytes } from '@korvel/utils';
import { seededRandom } from '@korvel/utils/testing';
import { expect, it, vi } from 'vitest';

vi.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
const { createPhoneAead, getPhoneAead } = await import('./phoneAead');

const toArrayBuffer = (bytes: Buffer) => new Uint8Array(bytes).buffer;

/** The same library as on the phone, as Node.js offers it. */
const aead = createPhoneAead({
  createCipher({ isCipher, cipherKey, iv, authTagLen }) {
    const create = isCipher ? createCipheriv : createDecipheriv;
    const cipher = create('chacha20-poly1305', Buffer.from(cipherKey), Buffer.from(iv), {
      authTagLength: authTagLen,
    }) as CipherChaCha20Poly1305 & DecipherChaCha20Poly1305;
    return {
      setAAD: (data) => !!cipher.setAAD(Buffer.from(data), { plaintextLength: 0 }),
      update: (data) => toArrayBuffer(cipher.update(Buffer.from(data))),
      final: () => toArrayBuffer(cipher.final()),
      getAuthTag: () => toArrayBuffer(cipher.getAuthTag()),
      setAuthTag: (tag) => {
        cipher.setAuthTag(Buffer.from(tag));
        return true;
      },
    };
  },
});

// RFC 8439, section 2.8.2
const published = {
  key: hexToBytes('808182838485868788898a8b8c8d8e8f909192939495969798999a9b9c9d9e9f'),
  nonce: hexToBytes('070000004041424344454647'),
  associatedData: hexToBytes('50515253c0c1c2c3c4c5c6c7'),
  data: utf8ToBytes(
    "Ladies and Gentlemen of the class of '99: If I could offer you only one tip for the future, sunscreen would be it.",
  ),
};

it('seals as the standard does, and opens nothing that was changed', () => {
  const sealed = aead.seal(published);
  expect(Buffer.from(sealed.subarray(-16)).toString('hex')).toBe(
    '1ae10b594f09e26a7e902ecbd0600691',
  );
  expect(sealed).toEqual(plainAead.seal(published));
  const open = (data: Uint8Array) => aead.open({ ...published, data });
  expect(open(sealed)).toEqual(published.data);
  sealed[3] = (sealed[3] ?? 0) ^ 1;
  expect(() => open(sealed)).toThrow();
  expect(() => open(sealed.subarray(0, 9))).toThrow();
});

it('agrees with the plain cipher on texts of any length, also within a larger buffer', () => {
  const random = seededRandom(3);
  for (const length of [0, 1, 15, 16, 17, 63, 64, 65, 1000]) {
    const whole = Uint8Array.from({ length: length + 5 }, () => random() * 256);
    const input = { ...published, data: whole.subarray(5), associatedData: new Uint8Array() };
    const sealed = aead.seal(input);
    expect(sealed).toEqual(plainAead.seal(input));
    expect(aead.open({ ...input, data: sealed })).toEqual(input.data);
  }
});

it('takes the plain one where the phone has none', () => {
  expect(getPhoneAead()).toBe(plainAead);
});
