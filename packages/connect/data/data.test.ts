import * as chains from 'viem/chains';
import { describe, expect, it } from 'vitest';
import { validateCoinPath, validateParams } from '../api/common/params';
import { getHDPath } from '../utils/paths';
import {
  fixCoinInfoNetwork,
  getAllNetworks,
  getBitcoinNetworkOrThrow,
  getCoinInfoOrThrow,
  getEthereumNetwork,
  isCoinSymbol,
} from './coinInfo';
import { getDefinitionsVersionForFirmware, getEthereumDefinitionsBaseUrl } from './definitions';
import { parseKhpSettings } from './khpSettings';
import { sanitizeName } from './names';
import { enabledCoins } from './stores';

describe('coins', () => {
  it('are found by symbol and by path, the bitcoin-like ones first', () => {
    expect(getCoinInfoOrThrow('ltc')).toBe(getCoinInfoOrThrow('LTC'));
    expect(getCoinInfoOrThrow(getHDPath("m/84'/2'/0'")).shortcut).toBe('LTC');
    expect(getCoinInfoOrThrow(getHDPath("m/44'/1'/0'")).type).toBe('bitcoin');
    expect(() => getCoinInfoOrThrow('nope')).toThrow(
      expect.objectContaining({ code: 'Method_UnknownCoin' }),
    );
    expect(['constructor', '', 'btcx'].some(isCoinSymbol)).toBe(false);
  });

  it('have the chain ids of their networks', () => {
    const { arbitrum, arc, arcTestnet, avalanche, base, bsc, classic, hoodi } = chains;
    const { hyperEvm, mainnet, optimism, polygon, robinhood, sepolia } = chains;
    const known = { eth: mainnet, pol: polygon, bsc, arb: arbitrum, base, op: optimism, arc };
    const more = { rhc: robinhood, hype: hyperEvm, avax: avalanche, etc: classic, tsep: sepolia };
    for (const [symbol, { id }] of Object.entries({
      ...known,
      ...more,
      thod: hoodi,
      tarc: arcTestnet,
    }))
      expect([symbol, getEthereumNetwork(symbol)?.chainId]).toEqual([symbol, id]);
  });

  it('have fees to start with, within their bounds', () => {
    for (const { shortcut, type, defaultFees, minFee, maxFee } of getAllNetworks()) {
      const unit = type === 'ethereum' ? 1e9 : 1;
      const fees = defaultFees.map(({ feePerUnit }) => Number(feePerUnit) / unit);
      const areSound = fees.length > 0 && fees.every((fee) => fee >= minFee && fee <= maxFee);
      expect([shortcut, areSound]).toEqual([shortcut, true]);
    }
  });

  it('take the key prefix of the account’s kind', () => {
    const btc = getBitcoinNetworkOrThrow('btc');
    const of = (path: string) => fixCoinInfoNetwork(btc, getHDPath(path));
    expect(of("m/84'/0'").network.bip32.public).toBe(0x04b24746);
    expect(of("m/49'/0'").network.bip32.public).toBe(0x049d7cb2);
    expect(of("m/44'/0'")).toMatchObject({ segwit: false, network: btc.network });
    expect(btc.segwit).toBe(true);
  });

  it('don’t take the paths of others', () => {
    expect(() => validateCoinPath(getHDPath("m/84'/2'/0'"), getCoinInfoOrThrow('btc'))).toThrow();
    validateCoinPath(getHDPath("m/44'/60'/0'"), getCoinInfoOrThrow('base'));
  });
});

it('keeps the enabled coins that it knows, each once', () => {
  enabledCoins.set([{ coin: 'BTC' }, { coin: 'btc' }, null, { coin: 5 }, { coin: 'ETH' }]);
  expect(enabledCoins.get()).toEqual([{ coin: 'btc' }, { coin: 'eth' }]);
  enabledCoins.add([{ coin: 'ltc' }]);
  expect([enabledCoins.get().length, enabledCoins.has('LTC')]).toEqual([3, true]);
  enabledCoins.set('btc');
  expect(enabledCoins.get()).toEqual([]);
});

it.each([
  ['  My\tphone\u0007  ', undefined, 'My phone'],
  ['\u0001\u0002', undefined, undefined],
  ['x'.repeat(100), 100, 'x'.repeat(100)],
  ['x'.repeat(101), 100, undefined],
])('cleans the name %j', (name, limit, clean) => {
  expect(sanitizeName(name, limit)).toBe(clean);
});

it('takes what is usable of the pairing settings', () => {
  const full = { credential: 'a', host_static_key: 'b', korvel_static_public_key: 'c', more: 1 };
  const given = { hostName: 'x'.repeat(150), knownCredentials: [null, { credential: 'a' }, full] };
  expect(parseKhpSettings({ manifest: { appName: ' Velto ' }, khp: given as never })).toEqual({
    pairingMethods: ['CodeEntry'],
    appName: 'Velto',
    hostName: undefined,
    knownCredentials: [full],
  });
});

it('finds the definitions that a firmware reads', () => {
  const versions = [
    [1, 14, 2],
    [1, 14, 1],
    [2, 13, 0],
    [2, 12, 9],
    [3, 0, 0],
  ] as const;
  expect(versions.map((version) => getDefinitionsVersionForFirmware([...version]))).toEqual([
    2, 1, 2, 1, 1,
  ]);
  expect(getEthereumDefinitionsBaseUrl(1)).toMatch(/\/firmware\/definitions\/eth$/);
  expect(getEthereumDefinitionsBaseUrl(2, 'signed')).toMatch(/\/signed\/v2\/definitions\/eth$/);
  expect(() => getEthereumDefinitionsBaseUrl(2, 'x')).toThrow('Unknown channel: x');
});

it.each([
  [{ a: 1 }, { name: 'a', type: 'string' }],
  [{}, { name: 'a', type: 'string', required: true }],
  [{ a: '' }, { name: 'a', type: 'string' }],
  [{ a: -1 }, { name: 'a', type: 'uint' }],
  [{ a: [] }, { name: 'a', type: 'object' }],
  [{}, { name: 'toString', type: 'object', required: true }],
] as const)('refuses the parameters %j', (payload, rule) => {
  expect(() => validateParams(payload, [rule])).toThrow(
    expect.objectContaining({ code: 'Method_InvalidParameter' }),
  );
});
