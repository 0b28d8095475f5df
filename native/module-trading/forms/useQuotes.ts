import { deepEqual } from '@korvel/utils';
import { useIsFocused } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { injectDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  buyThunks,
  exchangeThunks,
  type QuoteOf,
  type QuotesState,
  type RequestOf,
  sellThunks,
  TRADE_API_RELOAD_QUOTES_AFTER_SECONDS,
  type TradeType,
  tradingBuyActions,
  tradingExchangeActions,
  tradingSellActions,
} from '@velto-common/trading';
import { useDebounce } from '@velto-native/hooks';
import { useCallback, useEffect, useRef } from 'react';
import { type RunningQuotes, useQuotesInvalidator } from './useQuotesInvalidator';

type Source = {
  ask: (request: never) => unknown;
  getClearRequestAction: () => UnknownAction;
  getClearStateAction: () => UnknownAction;
};

const sources: Record<TradeType, Source> = {
  buy: {
    ask: buyThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingBuyActions.clearRequest(undefined),
    getClearStateAction: () => tradingBuyActions.clearState(),
  },
  sell: {
    ask: sellThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingSellActions.clearRequest(undefined),
    getClearStateAction: () => tradingSellActions.clearOffers(),
  },
  exchange: {
    ask: exchangeThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingExchangeActions.clearRequest(undefined),
    getClearStateAction: () => tradingExchangeActions.clearOffers(),
  },
};

const NO_QUOTES: never[] = [];

/**
 * Offers for what the form holds at this moment: asked for when it rests, and again every half minute while it is
 * in front. An answer to what the form held before never shows. Without a request something is missing in the form.
 */
export function useQuotes<Type extends TradeType>(
  type: Type,
  request: RequestOf<Type> | undefined,
) {
  const { ask: askForQuotes, ...clearing } = sources[type];
  const { dispatch } = useServices(injectDispatch);
  const state = useSelector(({ trading }) => trading[type]) as unknown as QuotesState<Type>;
  const running = useRef<RunningQuotes>(null);
  const debounce = useDebounce();
  const isInFront = useIsFocused();
  const isAnswered = !!request && deepEqual(request, state.request);

  const latest = useRef(request);
  latest.current = request;
  const ask = useCallback(() => {
    if (!latest.current) return;
    running.current?.abort?.('Asked anew');
    running.current = dispatch(askForQuotes(latest.current as never) as never) as RunningQuotes;
  }, [dispatch, askForQuotes]);

  const question = request && JSON.stringify(request);
  useEffect(() => {
    if (!question || !isInFront) return;
    debounce(ask);
    const timer = setInterval(ask, TRADE_API_RELOAD_QUOTES_AFTER_SECONDS * 1000);
    return () => clearInterval(timer);
  }, [question, isInFront, debounce, ask]);

  useQuotesInvalidator({
    isFormValid: !!request,
    isLoading: state.isLoadingQuotes,
    anyQuotesLoaded: state.quotes.length > 0,
    quotesPromiseRef: running,
    debounce,
    ...clearing,
  });

  return {
    quotes: (isAnswered ? state.quotes : NO_QUOTES) as QuoteOf<Type>[],
    /** Also while the user still types: what is there doesn't count any more. */
    isLoading: !!request && (!isAnswered || (state.isLoadingQuotes && !state.quotes.length)),
    failure: isAnswered ? state.quotesFailure : undefined,
    retry: ask,
  };
}
