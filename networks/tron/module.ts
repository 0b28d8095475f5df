import {
  createConfigParts,
  createNetworkAssets,
  createNetworkModule,
  DEFAULT_ACCOUNT_SYNC_INTERVAL,
} from '@velto-networks/core';
import { tronValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedTronNetworks } from './config';
import { tron } from './glyphs';

export const tronAssets = createNetworkAssets('tron', {
  trx: { glyph: tron, color: configs.trx.color },
  ttrx: { glyph: tron, color: configs.ttrx.color, mainnet: 'trx' },
});

export const createTronVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedTronNetworks, {
    icon: tronAssets,
    addressValidator: tronValidator,
    ...createConfigParts(configs, { trx: DEFAULT_ACCOUNT_SYNC_INTERVAL / 1.5 }),
  });
