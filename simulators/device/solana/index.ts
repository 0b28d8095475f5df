import { bytesToHex } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { base58 } from '@scure/base';
import { checkCoinPath, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';

const COIN_TYPES = [501];

async function publicKeyOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  return ed25519.getPublicKey(wallet.key('ed25519', path));
}

export const solana: Handlers = {
  async SolanaGetPublicKey(call, { address_n: path = [], show_display }) {
    const publicKey = await publicKeyOf(call, path);
    if (show_display)
      await call.confirm({
        code: 'ButtonRequest_PublicKey',
        name: 'show_pubkey',
        title: 'Solana public key',
        lines: [{ text: base58.encode(publicKey) }],
      });
    return ['SolanaPublicKey', { public_key: bytesToHex(publicKey) }];
  },

  async SolanaGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const address = base58.encode(await publicKeyOf(call, path));
    if (show_display) await showAddress(call, { address, coin: 'Solana', path, chunkify });
    return ['SolanaAddress', { address }];
  },
};
