export {
  isSupportedBitcoinNetwork,
  networkConfigBySymbol,
  supportedBitcoinNetworks,
} from './config';
