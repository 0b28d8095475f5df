// Each kind of trade keeps its offers in a slice of its own, made of these cases: from the question to the offer that
// the user goes on with.
import { deepEqual } from '@korvel/utils';
import type { PayloadAction } from '@reduxjs/toolkit';
import type { QuoteOf, TradeType } from '../records/quotes';
import type { RequestOf } from '../records/requests';

/** The user has picked this instead of the best: renewed offers of the same provider take its place. */
export type OfferChoice = { exchange?: string; paymentMethod?: string };

export type QuotesFailure = 'offline' | 'silent' | 'failed';

export type QuotesState<Type extends TradeType> = {
  /** An answer to anything but the last question isn't wanted any more. */
  request?: RequestOf<Type>;
  quotes: QuoteOf<Type>[];
  isLoadingQuotes: boolean;
  quotesFailure?: QuotesFailure;
  choice: OfferChoice;
  /** The screens that follow the form are about this offer. */
  selectedQuote?: QuoteOf<Type>;
  /** An order is being made. */
  isLoading: boolean;
  lastErrorMessage?: string;
};

export const emptyQuotesState = <Type extends TradeType>(): QuotesState<Type> => ({
  request: undefined,
  quotes: [],
  isLoadingQuotes: false,
  quotesFailure: undefined,
  choice: {},
  isLoading: false,
});

/** The state's own type may hold more than the offers. */
export const createQuotesCases = <Type extends TradeType, State extends QuotesState<Type>>() => {
  const change =
    <Payload>(getChanges: (payload: Payload) => Partial<QuotesState<Type>>) =>
    (state: State, { payload }: PayloadAction<Payload>): State => ({
      ...state,
      ...getChanges(payload),
    });
  return {
    /** Offers stay while the same question is asked again, and go with any other. */
    quotesRequested: (
      state: State,
      { payload: request }: PayloadAction<RequestOf<Type>>,
    ): State => ({
      ...state,
      request,
      quotes: deepEqual(state.request, request) ? state.quotes : [],
      isLoadingQuotes: true,
      quotesFailure: undefined,
    }),
    quotesLoaded: change((quotes: QuoteOf<Type>[]) => ({
      quotes,
      isLoadingQuotes: false,
      quotesFailure: undefined,
    })),
    quotesFailed: change((quotesFailure: QuotesFailure) => ({
      quotes: [],
      isLoadingQuotes: false,
      quotesFailure,
    })),
    clearRequest: change((_: undefined) => ({
      request: undefined,
      quotes: [],
      isLoadingQuotes: false,
      quotesFailure: undefined,
    })),
    chooseOffer: change((choice: OfferChoice) => ({ choice })),
    saveSelectedQuote: change((selectedQuote: QuoteOf<Type> | undefined) => ({ selectedQuote })),
    setIsLoading: change((isLoading: boolean) => ({ isLoading })),
    setLastErrorMessage: change((lastErrorMessage: string | undefined) => ({ lastErrorMessage })),
  };
};
