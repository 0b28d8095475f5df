export { adaValidator } from './addresses';
export {
  isSupportedCardanoNetwork,
  networkConfigBySymbol,
  supportedCardanoNetworks,
} from './config';
export { cardanoAssets, createCardanoVeltoCommonNetworkModule } from './module';
