import { concatBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { base32 } from '@scure/base';
import { checkCoinPath, showAddress } from '../accounts';
import type { Handlers } from '../call';

const COIN_TYPES = [148];
const ACCOUNT = 6 << 3;

function crc16(bytes: Uint8Array): Uint8Array {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit++)
      crc = (crc & 0x8000 ? (crc << 1) ^ 0x1021 : crc << 1) & 0xffff;
  }
  return Uint8Array.of(crc & 0xff, crc >> 8);
}

/** An account as SEP-23 writes it: "G…". */
export function stellarAddress(publicKey: Uint8Array): string {
  const payload = concatBytes(Uint8Array.of(ACCOUNT), publicKey);
  return base32.encode(concatBytes(payload, crc16(payload)));
}

export const stellar: Handlers = {
  async StellarGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const wallet = await call.wallet();
    await checkCoinPath(call, path, COIN_TYPES);
    const address = stellarAddress(ed25519.getPublicKey(wallet.key('ed25519', path)));
    if (show_display) await showAddress(call, { address, coin: 'Stellar', path, chunkify });
    return ['StellarAddress', { address }];
  },
};
