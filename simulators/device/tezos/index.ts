import { concatBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { checkCoinPath, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';

const COIN_TYPES = [1729];
const PREFIX = { tz1: [6, 161, 159], edpk: [13, 15, 37, 217] };
const base58check = createBase58check(sha256);

const write = (prefix: keyof typeof PREFIX, bytes: Uint8Array) =>
  base58check.encode(concatBytes(Uint8Array.from(PREFIX[prefix]), bytes));

async function publicKeyOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  return ed25519.getPublicKey(wallet.key('ed25519', path));
}

export const tezos: Handlers = {
  async TezosGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const address = write('tz1', blake2b(await publicKeyOf(call, path), { dkLen: 20 }));
    if (show_display) await showAddress(call, { address, coin: 'Tezos', path, chunkify });
    return ['TezosAddress', { address }];
  },

  async TezosGetPublicKey(call, { address_n: path = [], show_display }) {
    const public_key = write('edpk', await publicKeyOf(call, path));
    if (show_display)
      await call.confirm({
        code: 'ButtonRequest_PublicKey',
        name: 'show_pubkey',
        title: 'Tezos public key',
        lines: [{ text: public_key }],
      });
    return ['TezosPublicKey', { public_key }];
  },
};
