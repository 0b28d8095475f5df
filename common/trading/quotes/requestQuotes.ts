import { BigNumber } from '@korvel/utils';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import type { QuoteOf, TradeType } from '../records/quotes';
import type { BuyRequest, ExchangeRequest, RequestOf, SellRequest } from '../records/requests';
import { getTradingApiKeyThunk } from '../service/apiKeys';
import { tradeApi } from '../service/tradeApi';
import type { QuotesFailure, QuotesState } from './quotesState';

const areSame = (one = '', other = '') => one.toLowerCase() === other.toLowerCase();
/** A provider may offer less than was asked for, and says so; more would be another order. */
const isAtMost = (offered: string, asked = '') => new BigNumber(offered).lte(asked);

const fits: { [Type in TradeType]: (quote: QuoteOf<Type>, request: RequestOf<Type>) => boolean } = {
  buy: (quote, request: BuyRequest) =>
    areSame(quote.receiveCurrency, request.receiveCurrency) &&
    areSame(quote.fiatCurrency, request.fiatCurrency) &&
    (request.wantCrypto
      ? isAtMost(quote.receiveStringAmount, request.cryptoStringAmount)
      : isAtMost(quote.fiatStringAmount, request.fiatStringAmount)),
  sell: (quote, request: SellRequest) =>
    areSame(quote.cryptoCurrency, request.cryptoCurrency) &&
    areSame(quote.fiatCurrency, request.fiatCurrency) &&
    (request.amountInCrypto
      ? isAtMost(quote.cryptoStringAmount, request.cryptoStringAmount)
      : isAtMost(quote.fiatStringAmount, request.fiatStringAmount)),
  exchange: (quote, request: ExchangeRequest) =>
    areSame(quote.send, request.send) &&
    areSame(quote.receive, request.receive) &&
    isAtMost(quote.sendStringAmount, request.sendStringAmount),
};

type QuotesActions<Type extends TradeType> = {
  quotesRequested: (request: RequestOf<Type>) => { type: string; payload: unknown };
  quotesLoaded: (quotes: QuoteOf<Type>[]) => { type: string; payload: unknown };
  quotesFailed: (failure: QuotesFailure) => { type: string; payload: unknown };
};

/** An answer that comes after the next question is dropped. */
export const createRequestQuotesThunk = <Type extends TradeType>(
  type: Type,
  actions: QuotesActions<Type>,
  selectOffers: (state: RootState) => QuotesState<Type>,
) =>
  createThunk(
    `@trading/${type}/requestQuotes`,
    async (request: RequestOf<Type>, { dispatch, getState, signal }): Promise<QuoteOf<Type>[]> => {
      dispatch(actions.quotesRequested(request));
      const apiKey = await dispatch(getTradingApiKeyThunk()).unwrap();
      const answer = await tradeApi.getQuotes(type, request, { apiKey, signal });
      const { request: wanted, quotes: known } = selectOffers(getState());
      if (signal.aborted || wanted !== request) return [];
      if (!answer.success) {
        const { code } = answer.error;
        const standing = known.filter(({ validUntil = 0 }) => validUntil > Date.now());
        // A question that got lost takes no offer away by which its provider still stands.
        if (standing.length) dispatch(actions.quotesLoaded(standing));
        else
          dispatch(actions.quotesFailed(code === 'offline' || code === 'silent' ? code : 'failed'));
        return [];
      }
      const quotes = answer.payload.filter((quote) => fits[type](quote, request));
      dispatch(actions.quotesLoaded(quotes));
      return quotes;
    },
  );
