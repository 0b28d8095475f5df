import { createStore, get, set } from 'idb-keyval';
import type { SecureStore } from './secureStore';

export type { SecureStore };

type Sealed = { nonce: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const SEALING_KEY = '#sealing-key';
const store = createStore('velto-secure-store', 'items');

/** The browser keeps this key without letting anyone read it: it can only be used, on this origin. */
async function getSealingKey(): Promise<CryptoKey> {
  const known = await get<CryptoKey>(SEALING_KEY, store);
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await set(SEALING_KEY, made, store);
  return made;
}

export const secureStore: SecureStore = {
  async getItem(name) {
    const sealed = await get<Sealed>(name, store);
    if (!sealed) return null;
    const { nonce: iv, data } = sealed;
    const key = await getSealingKey();
    return new TextDecoder().decode(
      await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, data),
    );
  },
  async setItem(name, value) {
    const nonce = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const key = await getSealingKey();
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv: nonce }, key, text);
    await set(name, { nonce, data } satisfies Sealed, store);
  },
};
