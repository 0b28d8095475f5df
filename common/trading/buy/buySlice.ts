import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import { createQuotesCases, emptyQuotesState, type QuotesState } from '../quotes/quotesState';
import type { BuyQuote } from '../records/quotes';
import type { ReceiveChoice } from '../records/trades';
import { createReceiveAccountSelector } from '../state/receiveAccounts';

type TradingBuyState = QuotesState<'buy'> & {
  receive?: ReceiveChoice;
  /** The offer has changed since the user confirmed it: they have to look at it first. */
  isOfferRenewed?: boolean;
};

const initialState: TradingBuyState = emptyQuotesState<'buy'>();

const slice = createSlice({
  name: '@trading/buy',
  initialState,
  reducers: {
    ...createQuotesCases<'buy', TradingBuyState>(),
    selectReceiveAccount: (state, { payload }: PayloadAction<ReceiveChoice | undefined>) => ({
      ...state,
      receive: payload,
    }),
    offerRenewed: (state, { payload }: PayloadAction<BuyQuote>) => ({
      ...state,
      selectedQuote: payload,
      isOfferRenewed: true,
    }),
    openPreview: (state, { payload }: PayloadAction<BuyQuote>) => ({
      ...state,
      selectedQuote: payload,
      isOfferRenewed: false,
      lastErrorMessage: undefined,
    }),
    clearState: ({ receive, choice }) => ({ ...initialState, receive, choice }),
  },
});

export const tradingBuyActions = slice.actions;
export const tradingBuyReducer = slice.reducer;

export const selectTradingBuy = ({ trading }: RootState) => trading.buy;
export const selectTradingBuySelectedQuote = (state: RootState) =>
  selectTradingBuy(state).selectedQuote;
export const selectIsTradingBuyOfferRenewed = (state: RootState): boolean =>
  !!selectTradingBuy(state).isOfferRenewed;
export const selectTradingBuyIsLoading = (state: RootState) => selectTradingBuy(state).isLoading;
export const selectBuySelectedReceiveAccount = createReceiveAccountSelector(
  (state) => selectTradingBuy(state).receive,
);
