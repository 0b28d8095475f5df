export { isSupportedRippleNetwork, networkConfigBySymbol, supportedRippleNetworks } from './config';
