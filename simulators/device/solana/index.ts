import { bytesToHex, hexToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { base58 } from '@scure/base';
import { accountName, checkCoinPath, inGroups, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';
import { ensure } from '../failure';

const COIN_TYPES = [501];

async function keyOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  const privateKey = wallet.key('ed25519', path);
  return { privateKey, publicKey: ed25519.getPublicKey(privateKey) };
}

export const solana: Handlers = {
  async SolanaGetPublicKey(call, { address_n: path = [], show_display }) {
    const { publicKey } = await keyOf(call, path);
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
    const address = base58.encode((await keyOf(call, path)).publicKey);
    if (show_display) await showAddress(call, { address, coin: 'Solana', path, chunkify });
    return ['SolanaAddress', { address }];
  },

  async SolanaSignTx(call, { address_n: path = [], serialized_tx, additional_info, chunkify }) {
    const { privateKey, publicKey } = await keyOf(call, path);
    const message = hexToBytes(serialized_tx);
    // The review is loaded late, as it brings the clients of Solana's programs along.
    const { reviewTransaction } = await import('./review');
    await reviewTransaction(call, message, {
      signer: base58.encode(publicKey),
      account: accountName('Solana', path),
      info: additional_info,
      write: chunkify ? inGroups : (address) => address,
    });
    return ['SolanaTxSignature', { signature: bytesToHex(ed25519.sign(message, privateKey)) }];
  },

  async SolanaSignMessage(call, { address_n: path = [], message: { message, signers = [] } }) {
    const { privateKey, publicKey } = await keyOf(call, path);
    const own = bytesToHex(publicKey);
    ensure(signers.includes(own), 'This account is none of the signers');
    const { writeOffchainMessage } = await import('./offchainMessage');
    const signedData = writeOffchainMessage(message, signers);
    await call.confirm({
      name: 'sign_message',
      title: 'Sign this message?',
      lines: [
        { label: accountName('Solana', path), text: base58.encode(publicKey) },
        { label: 'Message', text: message },
      ],
      yes: 'Sign',
    });
    const signature = bytesToHex(ed25519.sign(signedData, privateKey));
    return ['SolanaMessageSignature', { signature, signed_data: bytesToHex(signedData) }];
  },
};
