import { getStellarTokenLogoAddresses } from '@korvel/network-stellar/constants';
import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { stellarValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedStellarNetworks } from './config';
import { stellar } from './glyphs';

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
