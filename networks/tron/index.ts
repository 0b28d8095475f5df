export { isSupportedTronNetwork, networkConfigBySymbol, supportedTronNetworks } from './config';
