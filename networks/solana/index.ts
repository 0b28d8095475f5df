export { isSupportedSolanaNetwork, networkConfigBySymbol, supportedSolanaNetworks } from './config';
