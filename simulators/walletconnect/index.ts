export { createWalletConnectRelay } from './relay';
export { CHAINS } from './requests';
export { createWalletConnectSite } from './site';
export { createSites } from './sites';
