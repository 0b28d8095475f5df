export {
  isSupportedCardanoNetwork,
  networkConfigBySymbol,
  supportedCardanoNetworks,
} from './config';
