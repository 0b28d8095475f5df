import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { stellarValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedStellarNetworks } from './config';
import { stellar } from './glyphs';
import { getStellarTokenLogoAddresses } from './tokenLogos';

export const stellarAssets = createNetworkAssets('stellar', {
  xlm: { glyph: stellar, color: configs.xlm.color },
  txlm: { glyph: stellar, color: configs.txlm.color, mainnet: 'xlm' },
});

export const createStellarVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedStellarNetworks, {
    icon: {
      ...stellarAssets,
      getTokenLogoIdentifiers: (symbol, assetKey) =>
        symbol === 'xlm' ? getStellarTokenLogoAddresses(assetKey) : [assetKey],
    },
    addressValidator: stellarValidator,
    ...createConfigParts(configs),
  });
