import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { solanaValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedSolanaNetworks } from './config';
import { solana } from './glyphs';

export const solanaAssets = createNetworkAssets('solana', {
  sol: { glyph: solana, color: configs.sol.color },
  dsol: { glyph: solana, color: configs.dsol.color, mainnet: 'sol' },
});

export const createSolanaVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedSolanaNetworks, {
    icon: solanaAssets,
    addressValidator: solanaValidator,
    ...createConfigParts(configs),
  });
