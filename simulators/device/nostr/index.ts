// Nostr events have their id and signature from NIP-01, and their keys from NIP-06.
import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { schnorr } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { checkCoinPath } from '../accounts';
import type { Handlers } from '../call';

const COIN_TYPES = [1237];

export const nostr: Handlers = {
  async NostrGetPubkey(call, { address_n: path = [] }) {
    const wallet = await call.wallet();
    await checkCoinPath(call, path, COIN_TYPES);
    return [
      'NostrPubkey',
      { pubkey: bytesToHex(schnorr.getPublicKey(wallet.node(path).privateKey!)) },
    ];
  },

  async NostrSignEvent(call, { address_n: path = [], created_at, kind, tags = [], content }) {
    const wallet = await call.wallet();
    await checkCoinPath(call, path, COIN_TYPES);
    const { privateKey } = wallet.node(path);
    await call.confirm({
      name: 'sign_event',
      title: 'Sign this Nostr event?',
      lines: [
        { label: 'Kind', text: `${kind}` },
        { label: 'Content', text: content },
      ],
      yes: 'Sign',
    });
    const pubkey = bytesToHex(schnorr.getPublicKey(privateKey!));
    const written = tags.map(({ key, value, extra = [] }) =>
      value === undefined ? [key, ...extra] : [key, value, ...extra],
    );
    const text = JSON.stringify([0, pubkey, created_at, kind, written, content]);
    const id = sha256(utf8ToBytes(text));
    const signature = bytesToHex(schnorr.sign(id, privateKey!));
    return ['NostrEventSignature', { pubkey, id: bytesToHex(id), signature }];
  },
};
