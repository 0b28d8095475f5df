import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { getCoinInfoOrThrow } from '../../data/coinInfo';
import { payloadOf, startChains, startConnect, withDevice } from '../../testing';
import { getHDPath } from '../../utils/paths';
import { getAccountLabel, getPublicKeyLabel } from './labels';
import { buildOutputDescriptor } from './outputDescriptor';

const firmware = { version: [2, 12, 1] as [number, number, number], isBitcoinOnly: false };
const PATH = "m/84'/0'/0'";
const ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const ETH_ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

let chains: Awaited<ReturnType<typeof startChains>>;
beforeAll(async () => {
  chains = await startChains();
  chains.chain('btc').fund(ADDRESS, 50_000);
  chains.chain('btc').mine();
});
afterAll(() => chains.close());

it('reads an account by its path, its key or its address', () =>
  withDevice({ firmware }, async ({ connect, device }) => {
    const own = payloadOf(
      await connect.getAccountInfo({ coin: 'btc', path: PATH, details: 'txs' }),
    );
    expect(own).toMatchObject({
      balance: '50000',
      addresses: { used: [{ address: ADDRESS }] },
      utxo: [{ amount: '50000', address: ADDRESS }],
      history: { total: 1, transactions: [{ type: 'recv', amount: '50000' }] },
    });
    const evm = payloadOf(await connect.getAccountInfo({ coin: 'eth', path: "m/44'/60'/0'/0/0" }));
    expect(evm.descriptor).toBe(ETH_ADDRESS);

    // What follows needs no device: it is asked nothing, and might as well be gone.
    device.unplug();
    const { descriptor } = own;
    const question = { coin: 'btc', details: 'txs' } as const;
    expect(payloadOf(await connect.getAccountInfo({ ...question, descriptor }))).toEqual(own);
    const bundle = [
      { ...question, descriptor: ADDRESS },
      { coin: 'eth', descriptor: ETH_ADDRESS },
    ];
    const answers = payloadOf(await connect.getAccountInfo({ bundle }));
    expect(answers).toMatchObject([{ balance: '50000' }, { misc: { nonce: '0' } }]);
  }));

it('turns the pages of a history without reading coins and all addresses again', async () => {
  const { connect } = await startConnect();
  const coin = 'regtest';
  const descriptor =
    'vpub5Y6cjg78GGuNLsaPhmYsiw4gYX3HoQiRBiSwDaBXKUafCt9bNwWQiitDk5VZ5BVxYnQdwoTyXSs2JHRPAgjAvtbBrf8ZhDYe2jWAqvZVnsc';
  const read = async (page: number) =>
    payloadOf(
      await connect.getAccountInfo({ coin, descriptor, details: 'txs', page, pageSize: 1 }),
    );
  const [first, second] = (await read(1)).addresses!.unused;
  for (const { address } of [first!, second!]) {
    chains.chain(coin).fund(address, 10_000);
    chains.chain(coin).mine();
  }
  const [newest, oldest] = [await read(1), await read(2)];
  expect([newest.utxo?.length, newest.addresses!.used.length]).toEqual([2, 2]);
  expect(oldest).toMatchObject({
    addresses: { used: [{ address: first!.address }], unused: [], change: [] },
    history: { transactions: [{ type: 'recv', amount: '10000' }] },
  });
  expect(oldest).not.toHaveProperty('utxo');
  connect.dispose();
});

it('asks the device as soon as one request of a bundle needs it', () =>
  withDevice({}, async ({ connect }) => {
    const coin = 'btc';
    const [derived, named] = payloadOf(
      await connect.getAccountInfo({
        bundle: [
          { coin, path: PATH },
          { coin, path: "m/84'/0'/1'", descriptor: ADDRESS },
        ],
      }),
    );
    expect(derived?.descriptor).toMatch(/^zpub/);
    expect(named?.descriptor).toBe(ADDRESS);

    const info = async (...paths: string[]) => {
      const bundle = paths.map((path, index) => ({ coin, path, suppressBackupWarning: index > 0 }));
      return payloadOf(await connect.getAccountInfo({ bundle, __info: true }));
    };
    expect(await info(PATH, "m/49'/0'/1'")).toMatchObject({
      info: 'Export info for: Bitcoin  account #1Bitcoin segwit account #2',
      useDevice: true,
      confirmMissingBackup: true,
      requiredPermissions: [{ permission: 'read_account_info', coin: 'btc' }],
    });
  }));

describe('words for accounts', () => {
  const btc = getCoinInfoOrThrow('btc');

  it.each([
    ["m/84'/0'/0'", 'btc', ' account #1'],
    ["m/49'/0'/2'", 'btc', 'segwit account #3'],
    ["m/44'/0'/0'", 'btc', 'legacy account #1'],
    ["m/44'/3'/0'", 'doge', ' account #1'],
    ["m/48'/0'/0'/2'", 'btc', 'multisig account #1'],
    ["m/44'/60'/0'/0/4", 'eth', 'account #5'],
  ])('name %s of %s "%s"', (path, coin, label) => {
    expect(getAccountLabel(getHDPath(path), getCoinInfoOrThrow(coin))).toBe(label);
  });

  it.each([
    ["m/84'/0'/0'", btc, 'Export public key of Bitcoin native segwit account #1'],
    ["m/44'/0'/0'", undefined, 'Export public key of Bitcoin account #1'],
    ["m/48'/0'/2'", btc, 'Export public key of Bitcoin multisig account #3'],
    ["m/84'/0'", btc, 'Export public key'],
    ["m/45342'/48'/0'/0'", btc, 'Export Copay ID of multisig account #1'],
  ])('name the key at %s', (path, coin, label) => {
    expect(getPublicKeyLabel(getHDPath(path), coin)).toBe(label);
  });
});

describe('output descriptors', () => {
  it('are written as other wallets write them', () =>
    withDevice({}, async ({ connect }) => {
      const known = [
        [44, 'pkh(', ')#kw28l7md'],
        [49, 'sh(wpkh(', '))#zmygnj3e'],
        [84, 'wpkh(', ')#qf45pmyh'],
        [86, 'tr(', ')#xf07c0qd'],
      ] as const;
      for (const [purpose, start, end] of known) {
        const path = `m/${purpose}'/0'/0'`;
        const { xpub, rootFingerprint } = payloadOf(await connect.getPublicKey({ path }));
        const descriptor = buildOutputDescriptor({ account: 0, purpose, xpub, rootFingerprint });
        expect(descriptor).toBe(`${start}[73c5da0a/${purpose}h/0h/0h]${xpub}/<0;1>/*${end}`);
      }
    }));

  it.each([
    [{ purpose: 10025, scriptType: 'SPENDWITNESS' }],
    [{ purpose: 49, scriptType: 'SPENDWITNESS' }],
    [{ purpose: 45 }],
    [{ coin: 'Litecoin' }],
  ] as const)('do not exist for %o', (account) => {
    expect(buildOutputDescriptor({ account: 0, xpub: 'xpub', ...account })).toBeUndefined();
  });

  it('are by default those of the oldest accounts, and reach deeper where coins are mixed', () => {
    const account = { account: 1, xpub: 'xpub' };
    expect(buildOutputDescriptor(account)).toMatch(/^pkh\(\[00000000\/44h\/0h\/1h\]xpub/);
    expect(buildOutputDescriptor({ ...account, coin: 'Testnet', purpose: 10025 })).toMatch(
      /^tr\(\[00000000\/10025h\/1h\/1h\/1h\]xpub/,
    );
  });
});
