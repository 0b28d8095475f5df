// These parts lead to a provider's page and back.
export { ProviderConfirmationStatusInfo, ProviderStatusDevButtons } from './confirmationViews';
export { buildTradingUrl } from './links';
export { toReturnUrl, useBrowserAuth } from './useBrowserAuth';
export { ProviderPageBanner, ProviderPageButton, useProviderPage } from './useProviderPage';
