export { Calldata } from '@velto-networks/ethereum';
export { networkConfigBySymbol } from './config';
export { createTronVeltoCommonNetworkModule } from './module';
