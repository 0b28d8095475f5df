import { deepEqual } from '@korvel/utils';
import { useIsFocused } from '@react-navigation/native';
import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import {
  type CommandExtra,
  injectDispatch,
  type RootState,
  useSelector,
  useServices,
} from '@velto-common/redux-utils';
import {
  buyThunks,
  exchangeThunks,
  type QuotesState,
  type RequestOf,
  selectTradingBuy,
  selectTradingExchange,
  selectTradingSell,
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

type Source<Type extends TradeType> = {
  select: (state: RootState) => QuotesState<Type>;
  ask: (
    request: RequestOf<Type>,
  ) => ThunkAction<RunningQuotes, RootState, CommandExtra, UnknownAction>;
  getClearRequestAction: () => UnknownAction;
  getClearStateAction: () => UnknownAction;
};

const sources: { [Type in TradeType]: Source<Type> } = {
  buy: {
    select: selectTradingBuy,
    ask: buyThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingBuyActions.clearRequest(undefined),
    getClearStateAction: () => tradingBuyActions.clearOffers(),
  },
  sell: {
    select: selectTradingSell,
    ask: sellThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingSellActions.clearRequest(undefined),
    getClearStateAction: () => tradingSellActions.clearOffers(),
  },
  exchange: {
    select: selectTradingExchange,
    ask: exchangeThunks.requestQuotesThunk,
    getClearRequestAction: () => tradingExchangeActions.clearRequest(undefined),
    getClearStateAction: () => tradingExchangeActions.clearOffers(),
  },
};

const NO_QUOTES: never[] = [];

/**
 * Offers are asked for when the form rests, and again every half minute while it is in front. An answer to what the
 * form held before never shows. Without a request something is missing in the form.
 */
export function useQuotes<Type extends TradeType>(
  type: Type,
  request: RequestOf<Type> | undefined,
) {
  const { select, ask: askForQuotes, ...clearing }: Source<Type> = sources[type];
  const { dispatch } = useServices(injectDispatch);
  const state = useSelector(select);
  const running = useRef<RunningQuotes>(null);
  const debounce = useDebounce();
  const isInFront = useIsFocused();
  const isAnswered = !!request && deepEqual(request, state.request);

  const latest = useRef(request);
  latest.current = request;
  const ask = useCallback(() => {
    if (!latest.current) return;
    running.current?.abort?.('Asked anew');
    running.current = dispatch(askForQuotes(latest.current));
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
    quotes: isAnswered ? state.quotes : NO_QUOTES,
    /** Offers that are there don't count any more while the user still types. */
    isLoading: !!request && (!isAnswered || (state.isLoadingQuotes && !state.quotes.length)),
    failure: isAnswered ? state.quotesFailure : undefined,
    retry: ask,
  };
}
