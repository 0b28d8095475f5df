import { bytesToHex } from '@korvel/utils';
import { expect, it } from 'vitest';
import { createDevice } from '..';
import { parsePath } from '../keys/path';
import { createWallet } from '../keys/wallet';
import { plugIntoHost } from '../testing';
import { deriveCardano, masterKey, publicKeyOf } from './keys';

const WORDS = 'test walk nut penalty hip pave soap entry language right filter choice';

it('derives the keys that the standards print', () => {
  const mnemonic =
    'eight country switch draw meat scout mystery blade tip drift useless good keep usage title';
  const master = masterKey({ mnemonic, passphrase: '' });
  expect(bytesToHex(master.left)).toMatch(/^c065afd2832cd8b0/);
  expect(bytesToHex(master.chainCode)).toMatch(/^23f7fdcd4a10c6cd/);
  const key = deriveCardano(createWallet(WORDS, ''), parsePath("m/1852'/1815'/0'/3/0"));
  expect(bytesToHex(publicKeyOf(key))).toBe(
    'f74d7ac30513ac1825715fd0196769761fca6e7f69de33d04ef09a0c417a752b',
  );
  expect(bytesToHex(key.chainCode)).toBe(
    '1d8411029969123371cde99fb075730f1da4fd41ee7acefba7e211f0e20c91ca',
  );
});

it('gives addresses of keys, in a session that was opened for it', async () => {
  const host = plugIntoHost(createDevice({ mnemonic: WORDS }));
  const ask = (address_type: string) =>
    host.call('CardanoGetAddress', {
      protocol_magic: 764824073,
      network_id: 1,
      derivation_type: 'ICARUS',
      address_parameters: {
        address_type,
        address_n: parsePath("m/1852'/1815'/0'/0/0"),
        address_n_staking: parsePath("m/1852'/1815'/0'/2/0"),
      },
    });
  expect((await ask('BASE')).message.code).toBe('Failure_InvalidSession');
  await host.call('Initialize', { derive_cardano: true });
  const { BaseAddress, Bip32PrivateKey, Credential, RewardAddress } = await import(
    '@emurgo/cardano-serialization-lib-nodejs'
  );
  const { mnemonicToEntropy } = await import('@scure/bip39');
  const { wordlist } = await import('@scure/bip39/wordlists/english.js');
  const entropy = Buffer.from(mnemonicToEntropy(WORDS, wordlist));
  const account = [1852, 1815, 0].reduce(
    (key, index) => key.derive(index + 0x80000000),
    Bip32PrivateKey.from_bip39_entropy(entropy, Buffer.alloc(0)),
  );
  const credential = (role: number) =>
    Credential.from_keyhash(account.derive(role).derive(0).to_public().to_raw_key().hash());
  const base = BaseAddress.new(1, credential(0), credential(2)).to_address().to_bech32();
  const reward = RewardAddress.new(1, credential(2)).to_address().to_bech32();
  expect((await ask('BASE')).message.address).toBe(base);
  expect((await ask('REWARD')).message.address).toBe(reward);
});
