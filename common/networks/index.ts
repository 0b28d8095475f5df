export {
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
  type NamedAddressSupport,
  type NetworkIconService,
} from './accessors';
export {
  type NetworksState,
  networksActions,
  networksReducer,
  selectNetworkColor,
  selectNetworkSymbolForProtocol,
  selectSupportedNetworkSymbols,
} from './networksSlice';
export { createNetworkModuleRepository, type NetworkModuleRepository } from './repository';
export {
  createNetworkModulesCompositionRoot,
  createNetworksCompositionRoot,
  injectAddressValidator,
  injectGetAccountSyncInterval,
  injectGetCryptoIcon,
  injectGetNamedAddressSupport,
  injectGetNetworkIcon,
  injectGetTokenLogoIdentifiers,
  injectHasNetworkIcon,
  injectIsWrappedNativeToken,
  injectNetworkIcon,
  injectNetworkModuleRepository,
  type NetworksDependencies,
  type NetworksService,
} from './service';
