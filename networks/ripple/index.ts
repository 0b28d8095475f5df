export { rippleValidator } from './addresses';
export { isSupportedRippleNetwork, networkConfigBySymbol, supportedRippleNetworks } from './config';
export { createRippleVeltoCommonNetworkModule, rippleAssets } from './module';
