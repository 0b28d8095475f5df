import type { Services } from '@velto-common/redux-utils';
import { createBitcoinVeltoCommonNetworkModule } from '@velto-networks/bitcoin';
import { createCardanoVeltoCommonNetworkModule } from '@velto-networks/cardano';
import type { NetworkModule } from '@velto-networks/core';
import {
  createEthereumVeltoCommonNetworkModule,
  type NameDependencies,
} from '@velto-networks/ethereum';
import { createRippleVeltoCommonNetworkModule } from '@velto-networks/ripple';
import { createSolanaVeltoCommonNetworkModule } from '@velto-networks/solana';
import { createStellarVeltoCommonNetworkModule } from '@velto-networks/stellar';
import { createTronVeltoCommonNetworkModule } from '@velto-networks/tron';
import {
  createAddressValidator,
  createGetAccountSyncInterval,
  createGetIconPaths,
  createGetNamedAddressSupport,
  createGetNetworkByCoingeckoId,
  createGetNetworkConfig,
  createGetNetworkConfigs,
  createIsWrappedNativeToken,
  createLoadNetworkModules,
  createNetworkIcon,
} from './accessors';
import { createNetworkModuleRepository } from './repository';

export type NetworksDependencies = NameDependencies & {
  dispatch: Parameters<typeof createLoadNetworkModules>[0]['dispatch'];
};

/** Their order is the order of all networks. */
export const createNetworkModulesCompositionRoot = (
  dependencies: NameDependencies,
): NetworkModule[] => [
  createBitcoinVeltoCommonNetworkModule(),
  createEthereumVeltoCommonNetworkModule(dependencies),
  createRippleVeltoCommonNetworkModule(),
  createCardanoVeltoCommonNetworkModule(),
  createSolanaVeltoCommonNetworkModule(),
  createStellarVeltoCommonNetworkModule(),
  createTronVeltoCommonNetworkModule(),
];

export function createNetworksCompositionRoot(dependencies: NetworksDependencies) {
  const networkModuleRepository = createNetworkModuleRepository({
    networkModules: createNetworkModulesCompositionRoot(dependencies),
  });
  const needs = {
    networkModuleRepository,
    getNetworkConfig: createGetNetworkConfig({ networkModuleRepository }),
  };
  return {
    ...needs,
    isSupportedNetwork: networkModuleRepository.isSupportedNetwork,
    getIconPaths: createGetIconPaths(needs),
    networkIcon: createNetworkIcon(needs),
    isWrappedNativeToken: createIsWrappedNativeToken(needs),
    getAccountSyncInterval: createGetAccountSyncInterval(needs),
    getNetworkByCoingeckoId: createGetNetworkByCoingeckoId(needs),
    addressValidator: createAddressValidator(needs),
    getNamedAddressSupport: createGetNamedAddressSupport(needs),
    loadNetworkModules: createLoadNetworkModules({
      dispatch: dependencies.dispatch,
      getNetworkConfigs: createGetNetworkConfigs(needs),
    }),
  };
}

export type NetworksService = ReturnType<typeof createNetworksCompositionRoot>;

declare module '@velto-common/redux-utils' {
  interface Services {
    networks: NetworksService;
  }
}

type WithNetworks = Pick<Services, 'networks'>;

export const injectNetworkModuleRepository = ({ networks }: WithNetworks) => ({
  networkModuleRepository: networks.networkModuleRepository,
});
export const injectNetworkIcon = ({ networks }: WithNetworks) => ({
  networkIcon: networks.networkIcon,
});
export const injectGetCryptoIcon = ({ networks }: WithNetworks) => ({
  getCryptoIcon: networks.networkIcon.getCryptoIcon,
});
export const injectGetNetworkIcon = ({ networks }: WithNetworks) => ({
  getNetworkIcon: networks.networkIcon.getNetworkIcon,
});
export const injectGetTokenLogoIdentifiers = ({ networks }: WithNetworks) => ({
  getTokenLogoIdentifiers: networks.networkIcon.getTokenLogoIdentifiers,
});
export const injectHasNetworkIcon = ({ networks }: WithNetworks) => ({
  hasNetworkIcon: networks.networkIcon.hasNetworkIcon,
});
export const injectIsWrappedNativeToken = ({ networks }: WithNetworks) => ({
  isWrappedNativeToken: networks.isWrappedNativeToken,
});
export const injectGetAccountSyncInterval = ({ networks }: WithNetworks) => ({
  getAccountSyncInterval: networks.getAccountSyncInterval,
});
export const injectAddressValidator = ({ networks }: WithNetworks) => ({
  addressValidator: networks.addressValidator,
});
export const injectGetNamedAddressSupport = ({ networks }: WithNetworks) => ({
  getNamedAddressSupport: networks.getNamedAddressSupport,
});
