export { bitcoinValidator } from './addresses';
export {
  isSupportedBitcoinNetwork,
  networkConfigBySymbol,
  supportedBitcoinNetworks,
} from './config';
export { bitcoinAssets, createBitcoinVeltoCommonNetworkModule } from './module';
