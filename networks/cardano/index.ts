export { networkConfigBySymbol } from './config';
export { createCardanoVeltoCommonNetworkModule } from './module';
