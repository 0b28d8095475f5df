export {
  isSupportedStellarNetwork,
  networkConfigBySymbol,
  supportedStellarNetworks,
} from './config';
