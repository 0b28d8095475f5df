export { createWalletConnectRelay } from './relay';
export { CHAINS } from './requests';
export { createWalletConnectSite, type SiteAnswer } from './site';
export { createSites } from './sites';
