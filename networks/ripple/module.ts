import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { rippleValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedRippleNetworks } from './config';
import { xrp } from './glyphs';

export const rippleAssets = createNetworkAssets('ripple', {
  xrp: { glyph: xrp, color: configs.xrp.color },
  txrp: { glyph: xrp, color: configs.txrp.color, mainnet: 'xrp' },
});

export const createRippleVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedRippleNetworks, {
    icon: rippleAssets,
    addressValidator: rippleValidator,
    ...createConfigParts(configs),
  });
