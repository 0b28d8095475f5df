export { bitcoinValidator } from './addresses';
export { networkConfigBySymbol } from './config';
export { createBitcoinVeltoCommonNetworkModule } from './module';
