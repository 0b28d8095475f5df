// Noise_XX_25519_ChaChaPoly_SHA256 of the Noise Protocol Framework, revision 34.
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { x25519 } from '@noble/curves/ed25519.js';
import { expand, extract } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { getAead } from './aead';

const PROTOCOL = 'Noise_XX_25519_ChaChaPoly_SHA256';
const XX = [['e'], ['e', 'ee', 's', 'es'], ['s', 'se']] as const;
const TAG_SIZE = 16;
const KEY_SIZE = 32;
const NOTHING = new Uint8Array();

type Cipher = { key: Uint8Array; nonce: number };

export type NoiseTransport = {
  /** Encrypts under a nonce that the caller counts; the same nonce never serves another plaintext. */
  encrypt: (nonce: number, plaintext: Uint8Array) => Uint8Array;
  decrypt: (nonce: number, ciphertext: Uint8Array) => Uint8Array;
  handshakeHash: Uint8Array;
  remoteStaticPublicKey: Uint8Array;
};

function cipherOf(key: Uint8Array, number: number, associatedData = NOTHING) {
  const nonce = new Uint8Array(12);
  new DataView(nonce.buffer).setBigUint64(4, BigInt(number), true);
  const { seal, open } = getAead();
  return {
    encrypt: (data: Uint8Array) => seal({ key, nonce, associatedData, data }),
    decrypt: (data: Uint8Array) => open({ key, nonce, associatedData, data }),
  };
}

const twoKeys = (chainingKey: Uint8Array, input: Uint8Array) => {
  const both = expand(sha256, extract(sha256, input, chainingKey), NOTHING, 2 * KEY_SIZE);
  return [both.slice(0, KEY_SIZE), both.slice(KEY_SIZE)] as const;
};

/** Chaining key, handshake hash and cipher as the framework's "SymmetricState" has them. */
class SymmetricState {
  hash = utf8ToBytes(PROTOCOL); // exactly 32 bytes
  private chainingKey = this.hash;
  private cipher: Cipher | undefined;

  mixHash(data: Uint8Array) {
    this.hash = sha256(concatBytes(this.hash, data));
  }

  mixKey(input: Uint8Array) {
    const [chainingKey, key] = twoKeys(this.chainingKey, input);
    this.chainingKey = chainingKey;
    this.cipher = { key, nonce: 0 };
  }

  get overhead() {
    return this.cipher ? TAG_SIZE : 0;
  }

  encryptAndHash(plaintext: Uint8Array) {
    const { cipher } = this;
    const text = cipher
      ? cipherOf(cipher.key, cipher.nonce++, this.hash).encrypt(plaintext)
      : plaintext;
    this.mixHash(text);
    return text;
  }

  decryptAndHash(text: Uint8Array) {
    const { cipher } = this;
    const plaintext = cipher
      ? cipherOf(cipher.key, cipher.nonce++, this.hash).decrypt(text)
      : text.slice();
    this.mixHash(text);
    return plaintext;
  }

  split = () => twoKeys(this.chainingKey, NOTHING);
}

export type NoiseHandshake = {
  write: (payload?: Uint8Array) => Uint8Array;
  /** Throws when the message is not what the other side wrote in this very handshake. */
  read: (message: Uint8Array) => Uint8Array;
  /** Known after the other side's second message. */
  remoteStaticPublicKey: () => Uint8Array | undefined;
  /** After the third message. */
  finish: () => NoiseTransport;
};

type Options = {
  isInitiator: boolean;
  prologue: Uint8Array;
  /** Asked for when it is first needed: a host picks its key after it has seen the device's. */
  staticKey: (remoteStaticPublicKey?: Uint8Array) => Uint8Array;
  /** For published vectors alone. */
  ephemeralKey?: Uint8Array;
};

export function createNoiseHandshake({
  isInitiator,
  prologue,
  staticKey,
  ephemeralKey = x25519.utils.randomSecretKey(),
}: Options): NoiseHandshake {
  const state = new SymmetricState();
  state.mixHash(prologue);
  let ownStatic: Uint8Array | undefined;
  let remoteStatic: Uint8Array | undefined;
  let remoteEphemeral: Uint8Array | undefined;
  let step = 0;

  const mixSharedSecret = (token: 'ee' | 'es' | 'se') => {
    const isOwnStatic = token === (isInitiator ? 'se' : 'es');
    const own = isOwnStatic ? ownStatic : ephemeralKey;
    const remote = token === 'ee' || isOwnStatic ? remoteEphemeral : remoteStatic;
    if (!own || !remote) throw new Error('Noise: a key is missing');
    // The library refuses points of small order.
    state.mixKey(x25519.getSharedSecret(own, remote));
  };

  const nextTokens = (isWriting: boolean) => {
    const tokens = XX[step];
    if (!tokens || (isWriting !== (step % 2 === 0)) === isInitiator)
      throw new Error('Noise: not the turn for this message');
    step++;
    return tokens;
  };

  return {
    write(payload = NOTHING) {
      const parts: Uint8Array[] = [];
      for (const token of nextTokens(true)) {
        if (token === 'e') {
          const key = x25519.getPublicKey(ephemeralKey);
          state.mixHash(key);
          parts.push(key);
        } else if (token === 's') {
          ownStatic = staticKey(remoteStatic);
          parts.push(state.encryptAndHash(x25519.getPublicKey(ownStatic)));
        } else mixSharedSecret(token);
      }
      return concatBytes(...parts, state.encryptAndHash(payload));
    },
    read(message) {
      let offset = 0;
      const take = (size: number) => {
        if (message.length < offset + size) throw new Error('Noise: the message is cut off');
        offset += size;
        return message.slice(offset - size, offset);
      };
      for (const token of nextTokens(false)) {
        if (token === 'e') {
          remoteEphemeral = take(KEY_SIZE);
          state.mixHash(remoteEphemeral);
        } else if (token === 's') {
          remoteStatic = state.decryptAndHash(take(KEY_SIZE + state.overhead));
        } else mixSharedSecret(token);
      }
      return state.decryptAndHash(message.subarray(offset));
    },
    remoteStaticPublicKey: () => remoteStatic,
    finish() {
      if (step !== XX.length || !remoteStatic) throw new Error('Noise: the handshake is not done');
      const [first, second] = state.split();
      const [sendKey, receiveKey] = isInitiator ? [first, second] : [second, first];
      return {
        encrypt: (nonce, plaintext) => cipherOf(sendKey, nonce).encrypt(plaintext),
        decrypt: (nonce, ciphertext) => cipherOf(receiveKey, nonce).decrypt(ciphertext),
        handshakeHash: state.hash,
        remoteStaticPublicKey: remoteStatic,
      };
    },
  };
}
