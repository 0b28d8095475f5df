import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { bitcoinValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedBitcoinNetworks } from './config';
import { bitcoin, bitcoinCash, dogecoin, litecoin, zcash } from './glyphs';

export const bitcoinAssets = createNetworkAssets('bitcoin', {
  btc: { glyph: bitcoin, color: configs.btc.color },
  test: { glyph: bitcoin, color: configs.test.color, mainnet: 'btc' },
  regtest: { glyph: bitcoin, color: configs.regtest.color, mainnet: 'btc' },
  ltc: { glyph: litecoin, color: configs.ltc.color },
  doge: { glyph: dogecoin, color: configs.doge.color },
  zec: { glyph: zcash, color: configs.zec.color },
  bch: { glyph: bitcoinCash, color: configs.bch.color },
});

export const createBitcoinVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedBitcoinNetworks, {
    icon: bitcoinAssets,
    addressValidator: bitcoinValidator,
    ...createConfigParts(configs),
  });
