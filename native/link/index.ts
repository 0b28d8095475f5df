export { doCallbacksNeedPress } from './callbacks';
export { inAppBrowser } from './inAppBrowser/inAppBrowser';
export { PostedPageHost } from './inAppBrowser/PostedPageHost';
export type { BrowserWindow } from './inAppBrowser/types';
export { Link } from './Link';
export type { ReceivedLink } from './receiver/types';
export { useReceivedLinks } from './receiver/useReceivedLinks';
export { useGetKorvelEshopCta, VELTO_MOBILE_SUPPORT_URL } from './support';
export { useOpenLink } from './useOpenLink';
