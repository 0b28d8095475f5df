import { chacha20poly1305 } from '@noble/ciphers/chacha.js';

/** ChaCha20 with Poly1305 (RFC 8439). What is sealed ends with its tag of 16 bytes. */
export type Aead = {
  seal: (input: AeadInput) => Uint8Array;
  /** Throws when a byte was changed. */
  open: (input: AeadInput) => Uint8Array;
};
export type AeadInput = {
  key: Uint8Array;
  nonce: Uint8Array;
  data: Uint8Array;
  associatedData: Uint8Array;
};

const cipherOf = ({ key, nonce, associatedData }: AeadInput) =>
  chacha20poly1305(key, nonce, associatedData);

export const plainAead: Aead = {
  seal: (input) => cipherOf(input).encrypt(input.data),
  open: (input) => cipherOf(input).decrypt(input.data),
};

let current = plainAead;

/** A phone's engine runs the cipher so slowly that screens stand still: the app hands in the phone's own. */
export function provideAead(aead: Aead): void {
  current = aead;
}

export const getAead = (): Aead => current;
