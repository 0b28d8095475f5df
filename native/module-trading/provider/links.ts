import { VELTO_TRADING_DEEPLINK } from '@korvel/urls';
import type { TradeType } from '@velto-common/trading';

export const TRADING_URL_BASE = VELTO_TRADING_DEEPLINK;
/** A provider's page tells by this link that the user left without finishing. */
export const TRADING_URL_DEFAULT_BACK = `${TRADING_URL_BASE}/back`;

type TradeReference = { actionType: string; tradeType: TradeType; orderId: string };

/** The provider's page leads to this link when all is done there. Each trade has its own. */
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

/** Orders and addresses go to this page, so nobody may read the connection. */
export const isSafePage = (url: string): boolean => /^https:\/\//i.test(url) || LOOPBACK.test(url);
