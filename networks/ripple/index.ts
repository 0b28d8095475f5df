export { networkConfigBySymbol } from './config';
export { createRippleVeltoCommonNetworkModule } from './module';
