import { bytesToHex, concatBytes, hexToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { base32 } from '@scure/base';
import { accountName, checkCoinPath, inGroups, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';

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

/** Writes an account as SEP-23 does: "G…". */
export function stellarAddress(publicKey: Uint8Array): string {
  const payload = concatBytes(Uint8Array.of(ACCOUNT), publicKey);
  return base32.encode(concatBytes(payload, crc16(payload)));
}

async function keyOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  const privateKey = wallet.key('ed25519', path);
  const publicKey = ed25519.getPublicKey(privateKey);
  return { privateKey, publicKey, address: stellarAddress(publicKey) };
}

export const stellar: Handlers = {
  async StellarGetAddress(call, { address_n: path = [], show_display, chunkify }) {
    const { address } = await keyOf(call, path);
    if (show_display) await showAddress(call, { address, coin: 'Stellar', path, chunkify });
    return ['StellarAddress', { address }];
  },

  async StellarSignTx(call, { address_n: path = [], network_passphrase, transaction, chunkify }) {
    const { privateKey, publicKey, address } = await keyOf(call, path);
    const body = hexToBytes(transaction);
    // The review is loaded late, as it brings the network's codec along.
    const { getSignedHash, reviewTransaction } = await import('./review');
    await reviewTransaction(call, body, {
      passphrase: network_passphrase,
      signer: address,
      account: accountName('Stellar', path),
      write: chunkify ? inGroups : (text) => text,
    });
    const signature = ed25519.sign(getSignedHash(network_passphrase, body), privateKey);
    return [
      'StellarSignedTx',
      { public_key: bytesToHex(publicKey), signature: bytesToHex(signature) },
    ];
  },
};
