import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { selectAccountByKey } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { createQuotesCases, emptyQuotesState, type QuotesState } from '../quotes/quotesState';
import type { SellBankAccount, SellQuote } from '../records/quotes';

type TradingSellState = QuotesState<'sell'> & {
  sendAccountKey?: AccountKey;
  bankAccount?: SellBankAccount;
  /** The user was shown this amount before the provider offered less. */
  shownAmount?: string;
};

const initialState: TradingSellState = emptyQuotesState<'sell'>();

const pickKept = ({ choice, selectedQuote, isLoading }: TradingSellState) => ({
  choice,
  selectedQuote,
  isLoading,
});

const slice = createSlice({
  name: '@trading/sell',
  initialState,
  reducers: {
    ...createQuotesCases<'sell', TradingSellState>(),
    selectSendAccount: (state, { payload }: PayloadAction<AccountKey | undefined>) => ({
      ...state,
      sendAccountKey: payload,
    }),
    selectBankAccount: (state, { payload }: PayloadAction<SellBankAccount | undefined>) => ({
      ...state,
      bankAccount: payload,
    }),
    offerWorsened: (state, { payload }: PayloadAction<string | undefined>) => ({
      ...state,
      shownAmount: payload,
    }),
    openPreview: (state, { payload }: PayloadAction<SellQuote>) => ({
      ...state,
      selectedQuote: payload,
      shownAmount: undefined,
      lastErrorMessage: undefined,
    }),
    /** The form has closed: what was chosen in it stays, and so does the order that may be under way. */
    clearOffers: (state) => ({ ...state, ...emptyQuotesState<'sell'>(), ...pickKept(state) }),
    clearState: () => initialState,
  },
});

export const tradingSellActions = slice.actions;
export const tradingSellReducer = slice.reducer;

export const selectTradingSell = ({ trading }: RootState) => trading.sell;
export const selectTradingSellSelectedQuote = (state: RootState) =>
  selectTradingSell(state).selectedQuote;
export const selectTradingSellIsLoading = (state: RootState) => selectTradingSell(state).isLoading;
export const selectSellSelectedSendAccount = (state: RootState): Account | undefined =>
  selectAccountByKey(state, selectTradingSell(state).sendAccountKey);
