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

const pickKept = ({ choice, selectedQuote, isLoading }: TradingBuyState) => ({
  choice,
  selectedQuote,
  isLoading,
});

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
    /** The form has closed: what was chosen in it stays, and so does the order that may be under way. */
    clearOffers: (state) => ({ ...state, ...emptyQuotesState<'buy'>(), ...pickKept(state) }),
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
