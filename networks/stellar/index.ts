export { networkConfigBySymbol } from './config';
export { createStellarVeltoCommonNetworkModule } from './module';
