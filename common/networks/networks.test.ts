import { createTestStore } from '@velto-common/redux-utils/testing';
import { getNetwork, networksCollection } from '@velto-common/wallet-config';
import { asProtocol, type NetworkSymbol } from '@velto-networks/core';
import { describe, expect, it } from 'vitest';
import {
  createNetworksCompositionRoot,
  networksReducer,
  selectNetworkColor,
  selectNetworkSymbolForProtocol,
  selectSupportedNetworkSymbols,
} from '.';

const REGISTRY_ORDER =
  'btc test regtest ltc doge zec bch eth pol bsc arb base op rhc hype avax etc arc tsep thod tarc xrp txrp ada sol dsol xlm txlm trx ttrx';
const DISPLAY_ORDER =
  'btc eth sol xrp bsc ada doge base arb op pol avax hype trx ltc bch xlm zec etc rhc arc test regtest tsep thod tarc txlm ttrx txrp dsol';

function start() {
  const store = createTestStore({ reducers: { networks: networksReducer } });
  const service = createNetworksCompositionRoot({
    dispatch: store.dispatch,
    getKorvelConnect: () => {
      throw new Error('no backend here');
    },
  });
  return { ...store, service };
}

const unknown = 'xyz' as NetworkSymbol;

describe('the networks', () => {
  it('fill the slice in display order, with path, decimals and pictures', () => {
    const { service, getState } = start();
    expect(getState().networks).toBeNull();
    service.loadNetworkModules();
    const { networks } = getState();
    expect(Object.keys(networks ?? {}).join(' ')).toBe(DISPLAY_ORDER);

    const rows = Object.values(networks ?? {}).map(({ symbol, name, bip43Path, decimals }) =>
      [symbol, name, bip43Path, decimals, service.getIconPaths(symbol).coin].join(' | '),
    );
    expect(rows.join('\n')).toMatchInlineSnapshot(`
      "btc | Bitcoin | m/84'/0'/i' | 8 | networks/bitcoin/assets/cryptoIcons/btc.svg
      eth | Ethereum | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/eth.svg
      sol | Solana | m/44'/501'/i'/0' | 9 | networks/solana/assets/cryptoIcons/sol.svg
      xrp | XRP | m/44'/144'/i'/0/0 | 6 | networks/ripple/assets/cryptoIcons/xrp.svg
      bsc | BNB Smart Chain | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/bsc.svg
      ada | Cardano | m/1852'/1815'/i' | 6 | networks/cardano/assets/cryptoIcons/ada.svg
      doge | Dogecoin | m/44'/3'/i' | 8 | networks/bitcoin/assets/cryptoIcons/doge.svg
      base | Base | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/base.svg
      arb | Arbitrum One | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/arb.svg
      op | Optimism | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/op.svg
      pol | Polygon | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/pol.svg
      avax | Avalanche | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/avax.svg
      hype | Hyperliquid | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/hype.svg
      trx | Tron | m/44'/195'/0'/0/i | 6 | networks/tron/assets/cryptoIcons/trx.svg
      ltc | Litecoin | m/84'/2'/i' | 8 | networks/bitcoin/assets/cryptoIcons/ltc.svg
      bch | Bitcoin Cash | m/44'/145'/i' | 8 | networks/bitcoin/assets/cryptoIcons/bch.svg
      xlm | Stellar | m/44'/148'/i' | 7 | networks/stellar/assets/cryptoIcons/xlm.svg
      zec | Zcash | m/44'/133'/i' | 8 | networks/bitcoin/assets/cryptoIcons/zec.svg
      etc | Ethereum Classic | m/44'/61'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/etc.svg
      rhc | Robinhood Chain | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/rhc.svg
      arc | Arc | m/44'/60'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/arc.svg
      test | Bitcoin Testnet | m/84'/1'/i' | 8 | networks/bitcoin/assets/cryptoIcons/test.svg
      regtest | Bitcoin Regtest | m/84'/1'/i' | 8 | networks/bitcoin/assets/cryptoIcons/regtest.svg
      tsep | Ethereum Sepolia | m/44'/1'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/tsep.svg
      thod | Ethereum Hoodi | m/44'/1'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/thod.svg
      tarc | Arc Testnet | m/44'/1'/0'/0/i | 18 | networks/ethereum/assets/cryptoIcons/tarc.svg
      txlm | Stellar Testnet | m/44'/148'/i' | 7 | networks/stellar/assets/cryptoIcons/txlm.svg
      ttrx | Tron Nile | m/44'/195'/0'/0/i | 6 | networks/tron/assets/cryptoIcons/ttrx.svg
      txrp | XRP Testnet | m/44'/144'/i'/0/0 | 6 | networks/ripple/assets/cryptoIcons/txrp.svg
      dsol | Solana Devnet | m/44'/501'/i'/0' | 9 | networks/solana/assets/cryptoIcons/dsol.svg"
    `);

    service.loadNetworkModules();
    expect(getState().networks).toEqual(networks);
    expect(networks?.arc).toEqual(getNetwork('arc'));
    expect(selectSupportedNetworkSymbols(getState()).join(' ')).toBe(REGISTRY_ORDER);
  });

  it('are found by what a payment link begins with, and have a colour', () => {
    const { service, getState } = start();
    expect(selectNetworkSymbolForProtocol(getState(), asProtocol('xlm'))).toBeUndefined();
    service.loadNetworkModules();
    expect(selectNetworkSymbolForProtocol(getState(), asProtocol('xlm'))).toBe('xlm');
    expect(selectNetworkSymbolForProtocol(getState(), asProtocol('mailto'))).toBeUndefined();
    expect(selectNetworkColor(getState(), 'trx')).toBe('#ec002a');
    expect(selectNetworkColor(getState(), unknown)).toBeUndefined();
  });

  it('share no id that finds one of them', () => {
    const lists = {
      protocols: networksCollection.flatMap(({ protocols }) => protocols),
      ...Object.fromEntries(
        (['chainId', 'caipId', 'coingeckoId', 'tradeCryptoId', 'yieldCatalogId'] as const).map(
          (key) => [key, networksCollection.flatMap((network) => network[key] ?? [])],
        ),
      ),
    };
    for (const [name, ids] of Object.entries(lists))
      expect(new Set(ids).size, name).toBe(ids.length);
  });
});

describe('the networks service', () => {
  const { service } = start();
  const { networkIcon, getNamedAddressSupport } = service;

  it('knows networks of its modules alone', () => {
    expect(service.networkModuleRepository.getSupportedNetworks().join(' ')).toBe(REGISTRY_ORDER);
    expect(service.isSupportedNetwork('xyz')).toBe(false);
    expect(networkIcon.getCryptoIcon('xyz')).toBeUndefined();
    expect(() => networkIcon.getNetworkIcon(unknown)).toThrow(
      'Network module for xyz is not registered.',
    );
    expect(service.getNetworkByCoingeckoId('arbitrum-one')?.symbol).toBe('arb');
    expect(service.getAccountSyncInterval('trx') * 1.5).toBe(
      service.getAccountSyncInterval('ttrx'),
    );
  });

  const policy = '279C909F348E533DA5808898F87F9A14BB2C3DFBBACCCD631D927A3F';
  const usdc = 'USDC-GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';
  it.each<[string, string | undefined, string[]]>([
    [
      'eth',
      '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
      ['0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48'],
    ],
    ['eth', '', []],
    ['eth', undefined, []],
    ['xyz', '0xAB', ['0xAB']],
    [
      'sol',
      'So11111111111111111111111111111111111111112',
      ['So11111111111111111111111111111111111111112'],
    ],
    ['ada', `${policy}534e454b`, [policy.toLowerCase(), `${policy}534e454b`]],
    ['xlm', usdc, [usdc, 'CCW67TSZV3SSS2HXMBQ5JFGCKJNXKZM7UQUWUZPUTHXSTZLEO7SJMI75']],
    ['xlm', 'USDC-nobody', ['USDC-nobody']],
    ['txlm', usdc, [usdc]],
  ])('names the logos of a token on %s (%s)', (symbol, contract, expected) => {
    expect(networkIcon.getTokenLogoIdentifiers(symbol, contract)).toEqual(expected);
  });

  it('tells where names can be typed', () => {
    expect(getNamedAddressSupport('eth')).toMatchObject({ isSupported: true });
    expect(getNamedAddressSupport('eth').isNameLike('velto.eth')).toBe(true);
    const withoutNames = getNamedAddressSupport('base');
    expect([withoutNames.isSupported, withoutNames.isNameLike('velto.eth')]).toEqual([false, true]);
    for (const { isSupported, isNameLike } of [
      getNamedAddressSupport(),
      getNamedAddressSupport('btc'),
    ])
      expect([isSupported, isNameLike('velto.eth')]).toEqual([false, false]);
  });

  it('recognises wrapped coins', () => {
    const weth = '0x4200000000000000000000000000000000000006';
    expect(service.isWrappedNativeToken('base', weth)).toBe(true);
    expect(service.isWrappedNativeToken('eth', weth)).toBe(false);
    expect(service.isWrappedNativeToken('eth')).toBe(false);
    expect(service.isWrappedNativeToken('btc', weth)).toBe(false);
  });

  // The files are written by this test: `npx vitest run common/networks -u` after a change of a drawing.
  it.each(service.networkModuleRepository.getSupportedNetworks())(
    'draws %s as the files in the repository show it',
    async (symbol) => {
      const paths = service.getIconPaths(symbol);
      await expect(networkIcon.getCryptoIcon(symbol)).toMatchFileSnapshot(`../../${paths.coin}`);
      await expect(networkIcon.getNetworkIcon(symbol)).toMatchFileSnapshot(
        `../../${paths.network}`,
      );
    },
  );
});
