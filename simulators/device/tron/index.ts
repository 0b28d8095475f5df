import { concatBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { checkCoinPath, showAddress } from '../accounts';
import type { Handlers } from '../call';
import { keccakAddress } from '../ethereum/addresses';

const COIN_TYPES = [195, 1];
const base58check = createBase58check(sha256);

export const tron: Handlers = {
  async TronGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const wallet = await call.wallet();
    await checkCoinPath(call, path, COIN_TYPES);
    const hash = keccakAddress(wallet.node(path).publicKey!);
    const address = base58check.encode(concatBytes(Uint8Array.of(0x41), hash));
    if (show_display) await showAddress(call, { address, coin: 'Tron', path, chunkify });
    return ['TronAddress', { address }];
  },
};
