import { VELTO_TRADING_DEEPLINK } from '@korvel/urls';
import type { TradeType } from '@velto-common/trading';

export const TRADING_URL_BASE = VELTO_TRADING_DEEPLINK;
/** By this link a provider's page tells that the user left without finishing. */
export const TRADING_URL_DEFAULT_BACK = `${TRADING_URL_BASE}/back`;

type TradeReference = { actionType: string; tradeType: TradeType; orderId: string };

/** Where the provider's page leads when all is done there: the link of this one trade. */
export const buildTradingUrl = ({ actionType, tradeType, orderId }: TradeReference): string =>
  `${TRADING_URL_BASE}?${[
    `actionType=${encodeURIComponent(actionType)}`,
    `tradeType=${tradeType}`,
    `orderId=${encodeURIComponent(orderId)}`,
  ].join('&')}`;

export const doesUrlContainCloseCallbackUrl = (
  url: string,
  closeUrl: string = TRADING_URL_DEFAULT_BACK,
): boolean => url.includes(closeUrl);

/** Pages may add fields of their own at the end. */
export const isReturnLinkOf = (url: string, returnLink: string): boolean =>
  !doesUrlContainCloseCallbackUrl(url) &&
  (url === returnLink || ['&', '#'].some((sign) => url.startsWith(`${returnLink}${sign}`)));

const LOOPBACK = /^http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?(\/|$)/i;

/** Orders and addresses go to this page: only over a connection that nobody reads along. */
export const isSafePage = (url: string): boolean => /^https:\/\//i.test(url) || LOOPBACK.test(url);
