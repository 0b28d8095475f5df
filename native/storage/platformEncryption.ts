import {
  bytesToHex,
  bytesToUtf8,
  err,
  hexToBytes,
  ok,
  type Result,
  utf8ToBytes,
} from '@korvel/utils';
import { gcm } from '@noble/ciphers/aes.js';
import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { randomBytes } from '@noble/hashes/utils.js';
import type { EnsureEncryptionKey } from './encryptionKey';

type Unavailable = { type: 'EncryptionUnavailable' };
type DecryptionFailed = { type: 'DecryptionFailed' };

/** Seals single secrets that are kept in the state, so that they are never there in the clear. */
export type PlatformEncryption = {
  encrypt: (input: { value: string }) => Promise<Result<string, Unavailable>>;
  decrypt: (input: { value: string }) => Promise<Result<string, Unavailable | DecryptionFailed>>;
};

const NONCE_LENGTH = 12;

export function createPlatformEncryption({
  ensureEncryptionKey,
}: {
  ensureEncryptionKey: EnsureEncryptionKey;
}): PlatformEncryption {
  const getKey = async () => {
    const key = await ensureEncryptionKey();
    return key ? hkdf(sha256, utf8ToBytes(key), undefined, utf8ToBytes('velto secrets'), 32) : null;
  };
  return {
    async encrypt({ value }) {
      const key = await getKey();
      if (!key) return err({ type: 'EncryptionUnavailable' });
      const nonce = randomBytes(NONCE_LENGTH);
      const sealed = gcm(key, nonce).encrypt(utf8ToBytes(value));
      return ok(bytesToHex(nonce) + bytesToHex(sealed));
    },
    async decrypt({ value }) {
      const key = await getKey();
      if (!key) return err({ type: 'EncryptionUnavailable' });
      try {
        const bytes = hexToBytes(value);
        const nonce = bytes.subarray(0, NONCE_LENGTH);
        return ok(bytesToUtf8(gcm(key, nonce).decrypt(bytes.subarray(NONCE_LENGTH))));
      } catch {
        return err({ type: 'DecryptionFailed' });
      }
    },
  };
}
