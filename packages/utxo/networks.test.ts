import { coinsData } from '@korvel/connect-data';
import { expect, it } from 'vitest';
import { isNetworkType, type Network, networks, networkTraits } from './networks';

const names: Record<string, keyof typeof networks> = {
  BTC: 'bitcoin',
  TEST: 'testnet',
  REGTEST: 'regtest',
  LTC: 'litecoin',
  DOGE: 'dogecoin',
  ZEC: 'zcash',
  BCH: 'bitcoinCash',
};

// What tells the networks apart stands in the coin data too, which devices are asked with.
it.each(coinsData.bitcoin.map((coin) => [coin.coin_shortcut, coin] as const))(
  '%s is the same here and in the coin data',
  (shortcut, coin) => {
    const known: Network = networks[names[shortcut]!];
    const record = {
      messagePrefix: coin.signed_message_header,
      bech32: coin.bech32_prefix ?? undefined,
      bip32: { public: coin.xpub_magic, private: coin.xprv_magic },
      pubKeyHash: coin.address_type,
      scriptHash: coin.address_type_p2sh,
      forkId: coin.fork_id ?? undefined,
      wif: known.wif,
    };
    expect(record).toEqual(known);
    const { coinType, segwit, nestedSegwit } = networkTraits({ ...record, forkId: coin.fork_id });
    expect([coinType, segwit ?? null, nestedSegwit ?? null]).toEqual([
      coin.slip44,
      coin.xpub_magic_segwit_native,
      coin.xpub_magic_segwit_p2sh,
    ]);
  },
);

it('knows a kind by its addresses, whatever the extended keys begin with', () => {
  const record = { ...networks.dogecoin, bip32: { public: 1, private: 2 } };
  expect(isNetworkType('doge', record)).toBe(true);
  expect(isNetworkType('zcash', record)).toBe(false);
  expect(isNetworkType('zcash', networks.zcashTest)).toBe(true);
  expect(isNetworkType('bitcoin', networks.bitcoinCash)).toBe(false);
});
