import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import { schnorr } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { expect, it } from 'vitest';
import { createDevice } from '.';
import { parsePath } from './keys/path';
import { plugIntoHost } from './testing';

it.each([
  ['RippleGetAddress', "m/44'/144'/0'/0/0", 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3'],
  ['SolanaGetAddress', "m/44'/501'/0'/0'", 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk'],
  [
    'StellarGetAddress',
    "m/44'/148'/0'",
    'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
  ],
  ['TronGetAddress', "m/44'/195'/0'/0/0", 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH'],
])('%s gives the known address of the test words', async (type, path, address) => {
  const host = plugIntoHost(createDevice());
  const answer = await host.call(type, { address_n: parsePath(path), show_display: true });
  expect(answer.message.address).toBe(address);
});

it('encrypts a value for its owner, who gets it back', async () => {
  const host = plugIntoHost(createDevice());
  const base = { address_n: [0, 1, 2], key: 'test', ask_on_encrypt: true, ask_on_decrypt: true };
  const value = bytesToHex(utf8ToBytes('testing message!'));
  const encrypted = await host.call('CipherKeyValue', { ...base, value, encrypt: true });
  expect(encrypted.message.value).not.toBe(value);
  const decrypted = await host.call('CipherKeyValue', { ...base, value: encrypted.message.value });
  expect(decrypted.message.value).toBe(value);
});

it('signs a Nostr event by its own id', async () => {
  const host = plugIntoHost(createDevice());
  const event = { created_at: 1, kind: 1, content: 'say "hi"\n' };
  const tags = [
    { key: 'e', value: 'abc', extra: ['wss://relay.example'] },
    { key: 'x', extra: [] },
  ];
  const { message } = await host.call('NostrSignEvent', {
    address_n: parsePath("m/44'/1237'/0'/0/0"),
    ...event,
    tags,
  });
  const { pubkey, id, signature } = message as Record<string, string>;
  const written = [['e', 'abc', 'wss://relay.example'], ['x']];
  const text = JSON.stringify([0, pubkey, 1, 1, written, event.content]);
  expect(id).toBe(bytesToHex(sha256(utf8ToBytes(text))));
  const bytes = (value = '') => Uint8Array.from(Buffer.from(value, 'hex'));
  expect(schnorr.verify(bytes(signature), bytes(id), bytes(pubkey))).toBe(true);
});

it('gives the data of synced labels to whoever holds the delegated key', async () => {
  const host = plugIntoHost(createDevice());
  const { private_key } = (await host.call('EvoluGetDelegatedIdentityKey')).message;
  const text = utf8ToBytes('EvoluGetNode');
  const key = Uint8Array.from(Buffer.from(private_key as string, 'hex'));
  const proof = bytesToHex(p256.sign(Uint8Array.of(text.length, ...text), key));
  const ask = (value: string) => host.call('EvoluGetNode', { proof_of_delegated_identity: value });
  expect((await ask(proof)).message.data).toHaveLength(128);
  expect((await ask(`${proof.slice(0, -2)}00`)).message.code).toBe('Failure_DataError');
});
