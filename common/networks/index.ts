export type { NamedAddressSupport } from './accessors';
export {
  networksReducer,
  selectNetworkColor,
  selectNetworkSymbolForProtocol,
  selectNetworksInDisplayOrder,
  selectSupportedNetworkSymbols,
} from './networksSlice';
export {
  createNetworksCompositionRoot,
  injectAddressValidator,
  injectGetCryptoIcon,
  injectGetNamedAddressSupport,
  injectGetNetworkIcon,
  injectGetTokenLogoIdentifiers,
  injectHasNetworkIcon,
} from './service';
