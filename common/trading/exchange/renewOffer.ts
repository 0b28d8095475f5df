import { createThunk, type RootState } from '@velto-common/redux-utils';
import { isWorseOffer } from '../payment/faults';
import { createRequestQuotesThunk } from '../quotes/requestQuotes';
import type { ExchangeQuote } from '../records/quotes';
import {
  selectExchangeSelectedSendAccount,
  selectSlippageLimit,
  selectTradingExchange,
  selectTradingExchangeSelectedQuote,
  tradingExchangeActions,
} from './exchangeSlice';

/** The user may have left while a provider was asked, and be about to exchange something else. */
export const isStillWanted = (state: RootState, { orderId }: ExchangeQuote): boolean =>
  selectTradingExchangeSelectedQuote(state)?.orderId === orderId;

export const requestQuotesThunk = createRequestQuotesThunk(
  'exchange',
  tradingExchangeActions,
  selectTradingExchange,
);

/** An offer that has ended, or has another limit, gives way to what the same provider offers now. */
export const renewOfferThunk = createThunk<ExchangeQuote | undefined, ExchangeQuote>(
  '@trading/exchange/renewOffer',
  async (quote, { dispatch, getState }) => {
    const { send, receive, sendStringAmount, country, countrySubdivision } = quote;
    const quotes = await dispatch(
      requestQuotesThunk({
        send,
        receive,
        sendStringAmount,
        fromAddress: selectExchangeSelectedSendAccount(getState())?.descriptor,
        swapSlippage: selectSlippageLimit(getState()),
        ...(country && { country }),
        ...(countrySubdivision && { countrySubdivision }),
      }),
    ).unwrap();
    const fresh = quotes.find(({ exchange, error }) => exchange === quote.exchange && !error);
    if (!fresh || !isStillWanted(getState(), quote)) return undefined;
    dispatch(tradingExchangeActions.saveSelectedQuote(fresh));
    if (isWorseOffer(quote, fresh))
      dispatch(tradingExchangeActions.offerWorsened(quote.receiveStringAmount));
    return fresh;
  },
);
