import { createConfigParts, createNetworkAssets, createNetworkModule } from '@velto-networks/core';
import { ethereumValidator } from './addresses';
import { networkConfigBySymbol as configs, supportedEthereumNetworks } from './config';
import * as glyphs from './glyphs';
import { createEthereumNamedAddressResolverCompositionRoot } from './names/resolver';
import type { NameDependencies } from './names/types';
import { isWrappedNativeToken } from './wrappedNative';

export const ethereumAssets = createNetworkAssets('ethereum', {
  eth: { glyph: glyphs.ethereum, color: configs.eth.color },
  pol: { glyph: glyphs.polygon, color: configs.pol.color },
  bsc: { glyph: glyphs.bnb, color: configs.bsc.color },
  arb: { glyph: glyphs.arbitrum, color: configs.arb.color },
  base: { glyph: glyphs.base, color: configs.base.color },
  op: { glyph: glyphs.optimism, color: configs.op.color },
  rhc: { glyph: glyphs.robinhood, color: configs.rhc.color },
  hype: { glyph: glyphs.hyperliquid, color: configs.hype.color },
  avax: { glyph: glyphs.avalanche, color: configs.avax.color },
  etc: { glyph: glyphs.ethereumClassic, color: configs.etc.color },
  arc: { glyph: glyphs.usdc, networkGlyph: glyphs.arc, color: configs.arc.color },
  tsep: { glyph: glyphs.ethereum, color: configs.tsep.color, mainnet: 'eth' },
  thod: { glyph: glyphs.ethereum, color: configs.thod.color, mainnet: 'eth' },
  tarc: { glyph: glyphs.usdc, color: configs.tarc.color, mainnet: 'arc' },
});

export const createEthereumVeltoCommonNetworkModule = (dependencies: NameDependencies) =>
  createNetworkModule(supportedEthereumNetworks, {
    icon: {
      ...ethereumAssets,
      getTokenLogoIdentifiers: (_symbol, contract) => [contract.toLowerCase()],
    },
    isWrappedNativeToken,
    addressValidator: ethereumValidator,
    namedAddressResolver:
      createEthereumNamedAddressResolverCompositionRoot(dependencies).ethereumNamedAddressResolver,
    ...createConfigParts(configs),
  });
