export { createPlainValidator } from './addresses';
export { createNetworkAssets } from './assets';
export { createConfigParts, createExplorer } from './configTable';
export {
  type AddressType,
  type AddressValidator,
  addressType,
  createNetworkModule,
  type NamedAddressResolver,
  type NetworkIcons,
  type NetworkModule,
  type TokenLogoIdentifiers,
  type VectorImage,
} from './module';
export {
  type AccountType,
  asDisplayOrderKey,
  asNetworkSymbol,
  asProtocol,
  type BitcoinNetworkSymbol,
  type CardanoNetworkSymbol,
  DEFAULT_ACCOUNT_SYNC_INTERVAL,
  type EthereumNetworkSymbol,
  type Network,
  type NetworkAccountType,
  type NetworkConfig,
  type NetworkExplorer,
  type NetworkFeature,
  type NetworkSymbol,
  type NetworkType,
  NORMAL_ACCOUNT_TYPE,
  type Protocol,
  type RippleNetworkSymbol,
  type SolanaNetworkSymbol,
  type StellarNetworkSymbol,
  type TronNetworkSymbol,
} from './records';
