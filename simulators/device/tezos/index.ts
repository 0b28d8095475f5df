import { bytesToHex, concatBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { checkCoinPath, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';
import { encodeOperation, reviewOperation, write } from './operations';

const COIN_TYPES = [1729];
/** This first byte keeps anybody from taking the signature for that of a block or a message. */
const OPERATION = Uint8Array.of(3);

async function privateKeyOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  return wallet.key('ed25519', path);
}

const publicKeyOf = async (call: Call, path: readonly number[]) =>
  ed25519.getPublicKey(await privateKeyOf(call, path));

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

  async TezosSignTx(call, request) {
    const key = await privateKeyOf(call, request.address_n);
    const operation = encodeOperation(request);
    await reviewOperation(call, request);
    const hash = blake2b(concatBytes(OPERATION, operation), { dkLen: 32 });
    const signature = ed25519.sign(hash, key);
    const signed = concatBytes(operation, signature);
    return [
      'TezosSignedTx',
      {
        signature: write('edsig', signature),
        sig_op_contents: bytesToHex(signed),
        operation_hash: write('o', blake2b(signed, { dkLen: 32 })),
      },
    ];
  },
};
