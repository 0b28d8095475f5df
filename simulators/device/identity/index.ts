// These keys are for other things than money: they encrypt values for the owner (SLIP-11) and log in (SLIP-13).

import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { cbc } from '@noble/ciphers/aes.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256, sha512 } from '@noble/hashes/sha2.js';
import { addressOf } from '../bitcoin/addresses';
import { COINS } from '../bitcoin/coins';
import { signMessage } from '../bitcoin/signatures';
import type { Handlers } from '../call';
import { ensure } from '../failure';
import { hardened } from '../keys/path';

const BITCOIN = COINS[0]!;

function identityUri({ proto, user, host, port, path }: MessagesSchema.IdentityType): string {
  return [proto && `${proto}://`, user && `${user}@`, host, port && `:${port}`, path]
    .filter(Boolean)
    .join('');
}

function identityPath(identity: MessagesSchema.IdentityType): number[] {
  const index = new Uint8Array(4);
  new DataView(index.buffer).setUint32(0, identity.index ?? 0, true);
  const hash = sha256(concatBytes(index, utf8ToBytes(identityUri(identity))));
  const view = new DataView(hash.buffer, hash.byteOffset);
  const parts = [0, 4, 8, 12].map((offset) => view.getUint32(offset, true));
  return [hardened(13), ...parts.map((part) => (part | 0x80000000) >>> 0)];
}

export const identity: Handlers = {
  async CipherKeyValue(call, { address_n: path = [], key, value, encrypt = false, ...request }) {
    const bytes = hexToBytes(value);
    const iv = hexToBytes(request.iv ?? '');
    ensure(bytes.length % 16 === 0, 'The value has to be a multiple of 16 bytes long');
    ensure(!iv.length || iv.length === 16, 'The initialization vector has 16 bytes');
    const wallet = await call.wallet();
    const { ask_on_encrypt = false, ask_on_decrypt = false } = request;
    if (encrypt ? ask_on_encrypt : ask_on_decrypt)
      await call.confirm({
        name: 'cipher_key_value',
        title: encrypt ? 'Encrypt a value?' : 'Decrypt a value?',
        lines: [{ text: key }],
      });
    const label = `${key}E${ask_on_encrypt ? 1 : 0}D${ask_on_decrypt ? 1 : 0}`;
    const secret = hmac(sha512, wallet.node(path).privateKey!, utf8ToBytes(label));
    const cipher = cbc(secret.subarray(0, 32), iv.length ? iv : secret.subarray(32, 48), {
      disablePadding: true,
    });
    const result = encrypt ? cipher.encrypt(bytes) : cipher.decrypt(bytes);
    return ['CipheredKeyValue', { value: bytesToHex(result) }];
  },

  async SignIdentity(
    call,
    { identity: asked, challenge_hidden = '', challenge_visual = '', ...request },
  ) {
    ensure((request.ecdsa_curve_name ?? 'secp256k1') === 'secp256k1', 'Unsupported curve');
    const wallet = await call.wallet();
    await call.confirm({
      name: 'sign_identity',
      title: 'Log in?',
      lines: [{ text: identityUri(asked) || 'Unnamed site' }, { text: challenge_visual }],
      yes: 'Log in',
    });
    const { privateKey, publicKey } = wallet.node(identityPath(asked));
    const message = concatBytes(
      sha256(hexToBytes(challenge_hidden)),
      sha256(utf8ToBytes(challenge_visual)),
    );
    const key = { privateKey: privateKey!, scriptType: 'SPENDADDRESS' } as const;
    return [
      'SignedIdentity',
      {
        address: addressOf(BITCOIN, 'SPENDADDRESS', publicKey!),
        public_key: bytesToHex(publicKey!),
        signature: bytesToHex(signMessage(BITCOIN, { message, ...key })),
      },
    ];
  },
};
