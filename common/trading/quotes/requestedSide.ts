import { type RootState, useSelector } from '@velto-common/redux-utils';
import { isBuyTrade, isSellFiatTrade, type TradingQuote } from '../records/quotes';
import type { RequestedSide } from './offers';

/** The side whose amount the user typed; of an exchange it is always the same, so it isn't told. */
export function selectTradingRequestedSide(
  { trading }: RootState,
  quote: TradingQuote | undefined,
): RequestedSide | undefined {
  if (!quote) return undefined;
  if (isBuyTrade(quote)) return trading.buy.request?.wantCrypto ? 'to' : 'from';
  if (isSellFiatTrade(quote)) return trading.sell.request?.amountInCrypto ? 'from' : 'to';
  return undefined;
}

export const useTradingRequestedSide = (quote: TradingQuote | undefined) =>
  useSelector((state) => selectTradingRequestedSide(state, quote));
