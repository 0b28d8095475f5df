import { seededRandom } from '@korvel/utils/testing';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { describe, expect, it } from 'vitest';
import { createAddressCache, publicKeyToScript } from './accountAddresses';
import { scriptToAddress } from './addresses';
import { addBaseMultiples } from './curve';
import { addDescriptorChecksum, readAccountDescriptor } from './descriptors';
import { discovery } from './discovery';
import { type Network, networks } from './networks';
import { scriptsOfKey } from './testing';

const words = `${'abandon '.repeat(11)}about`;
const root = HDKey.fromMasterSeed(mnemonicToSeedSync(words));
const account = (path: string, version = networks.bitcoin.bip32.public) => {
  const { publicKey, chainCode, depth, index, parentFingerprint } = root.derive(path);
  const versions = { public: version, private: 0 };
  return new HDKey({
    versions,
    publicKey: publicKey!,
    chainCode: chainCode!,
    depth,
    index,
    parentFingerprint,
  }).publicExtendedKey;
};
const taproot = (path: string) => `tr([73c5da0a${path.slice(1)}]${account(path)}/<0;1>/*)`;

// The first addresses are those printed in BIP-49, BIP-84 and BIP-86.
describe.each([
  [
    'p2pkh',
    "m/44'/0'/0'",
    account("m/44'/0'/0'"),
    networks.bitcoin,
    '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA',
  ],
  [
    'p2sh',
    "m/49'/1'/0'",
    account("m/49'/1'/0'", 0x044a5262),
    networks.testnet,
    '2Mww8dCYPUpKHofjgcXcBCEGmniw9CoaiD2',
  ],
  [
    'p2wpkh',
    "m/84'/0'/0'",
    account("m/84'/0'/0'", 0x04b24746),
    networks.bitcoin,
    'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  ],
  [
    'p2tr',
    "m/86'/0'/0'",
    taproot("m/86'/0'/0'"),
    networks.bitcoin,
    'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
  ],
  [
    'p2pkh',
    "m/44'/3'/7'",
    account("m/44'/3'/7'", networks.dogecoin.bip32.public),
    networks.dogecoin,
    undefined,
  ],
] as const)('%s account %s', (type, path, descriptor, network: Network, first) => {
  it('has the addresses that its private keys have', () => {
    const cache = createAddressCache(network);
    for (const [level, chain] of (['receive', 'change'] as const).entries()) {
      const addresses = cache(descriptor, chain).getFirst(70);
      for (const index of [0, 1, 31, 32, 69]) {
        const keyPath = `${path}/${level}/${index}`;
        const { privateKey, publicKey } = root.derive(keyPath);
        const script = scriptsOfKey(privateKey!)[type];
        expect(publicKeyToScript(publicKey!, type)).toEqual(script);
        expect(addresses[index]).toEqual({
          address: scriptToAddress(script, network),
          path: keyPath,
        });
      }
    }
    if (first) expect(cache(descriptor, 'receive').getFirst(1)[0]!.address).toBe(first);
    expect(cache(descriptor, 'change').getAllDerived()).toHaveLength(70);
  });
});

it('adds to many points at once as the curve library does to one', () => {
  const { Point } = secp256k1;
  const random = seededRandom(3);
  const numbers = [1n, 2n, 128n, 129n, 256n, Point.Fn.ORDER - 2n].concat(
    Array.from({ length: 30 }, () => BigInt(Math.floor(random() * 2 ** 50)) ** 5n % Point.Fn.ORDER),
  );
  // Starting from the base point itself, the first numbers meet the same point twice.
  for (const start of [1n, 77n]) {
    const point = Point.BASE.multiply(start);
    const sums = addBaseMultiples(
      numbers.map(() => point.toAffine()),
      numbers.map((number) =>
        Uint8Array.from(Buffer.from(number.toString(16).padStart(64, '0'), 'hex')),
      ),
    );
    expect(sums).toEqual(
      numbers.map((number) => point.add(Point.BASE.multiply(number)).toAffine()),
    );
  }
});

it.each([
  ['a private key', root.derive("m/84'/0'/0'").privateExtendedKey],
  ['an address', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  ['a key of another network', account("m/84'/1'/0'", 0x045f1cf6)],
  ['a changed letter', account("m/84'/0'/0'").replace(/.$/, '1')],
  // From BIP-32's list of invalid keys.
  [
    'a point beside the curve',
    'xpub661MyMwAqRbcEYS8w7XLSVeEsBXy79zSzH1J8vCdxAZningWLdN3zgtU6Q5JXayek4PRsn35jii4veMimro1xefsM58PgBMrvdYre8QyULY',
  ],
  [
    'a key without a parent that is somebody’s child',
    'xpub661MyMwAuDcm6CRQ5N4qiHKrJ39Xe1R1NyfouMKTTWcguwVcfrZJaNvhpebzGerh7gucBvzEQWRugZDuDXjNDRmXzSZe4c7mnTK97pTvGS8',
  ],
  ['a wrong checksum', `${taproot("m/86'/0'/0'")}#xf07c0qx`],
  ['a key at the wrong place', `tr(${taproot("m/86'/0'/0'")})`],
])('takes no account from %s', (_, text) => {
  expect(readAccountDescriptor(text, networks.bitcoin)).toBeUndefined();
});

// The first is BIP-380's own.
it.each([
  ['raw(deadbeef)', '89f8spxm'],
  [taproot("m/86'/0'/0'").replaceAll("'", 'h'), 'xf07c0qd'],
])('%s has the checksum %s', (descriptor, checksum) => {
  expect(addDescriptorChecksum(descriptor)).toBe(`${descriptor}#${checksum}`);
  expect(() => addDescriptorChecksum('raw(Ü)')).toThrow('character');
});

it('asks on until enough addresses in a row are unused', async () => {
  const used = new Set([0, 3, 22, 43]);
  const asked: number[] = [];
  const probe = async ({ path }: { path: string }) => {
    const index = Number(path.split('/').at(-1));
    asked.push(index);
    return { index, empty: !used.has(index) };
  };
  const chain = createAddressCache(networks.bitcoin)(account("m/44'/0'/0'"), 'receive');
  const found = await discovery(probe, chain);
  // 43 lies behind 20 unused ones.
  expect(found.map(({ index }) => index)).toEqual([...Array(43).keys()]);
  expect(asked).toEqual([...Array(43).keys()]);
  expect(await discovery(probe, chain, 2)).toHaveLength(3);
  const endless = { getFirst: (count: number) => Array(count).fill({ address: '', path: '' }) };
  await expect(discovery(async () => ({ empty: false }), endless)).rejects.toThrow(
    'without an end',
  );
});
