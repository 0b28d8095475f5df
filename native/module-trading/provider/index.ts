// The way to a provider's page and back.
export { useProviderConfirmationStatus } from './confirmationStatus';
export { ProviderConfirmationStatusInfo, ProviderStatusDevButtons } from './confirmationViews';
export { buildTradingUrl } from './links';
export { type ProviderPageEnd, toReturnUrl, useBrowserAuth } from './useBrowserAuth';
