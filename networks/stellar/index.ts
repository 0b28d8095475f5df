export { stellarValidator } from './addresses';
export {
  isSupportedStellarNetwork,
  networkConfigBySymbol,
  supportedStellarNetworks,
} from './config';
export { createStellarVeltoCommonNetworkModule, stellarAssets } from './module';
