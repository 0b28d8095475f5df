import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { adaValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedCardanoNetworks } from './config';
import { cardano } from './glyphs';

const POLICY_ID_LENGTH = 56;

export const cardanoAssets = createNetworkAssets('cardano', {
  ada: { glyph: cardano, color: configs.ada.color },
  tada: { glyph: cardano, color: '#e75f5f', mainnet: 'ada' },
});

export const createCardanoVeltoCommonNetworkModule = () =>
  createNetworkModule(supportedCardanoNetworks, {
    icon: {
      ...cardanoAssets,
      // Logos are published for a single token or for all that a policy issues.
      getTokenLogoIdentifiers: (_symbol, unit) => [
        unit.slice(0, POLICY_ID_LENGTH).toLowerCase(),
        unit,
      ],
    },
    addressValidator: adaValidator,
    ...createConfigParts(configs),
  });
