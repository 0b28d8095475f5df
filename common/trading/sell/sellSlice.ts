import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { selectAccountByKey } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { createQuotesCases, emptyQuotesState, type QuotesState } from '../quotes/quotesState';
import type { SellBankAccount } from '../records/quotes';

export type SellFormStep = 'BANK_ACCOUNT' | 'PREVIEW' | 'SEND_TRANSACTION';

export type TradingSellState = QuotesState<'sell'> & {
  sendAccountKey?: AccountKey;
  bankAccount?: SellBankAccount;
  /** What the user was shown before the provider offered less. */
  shownAmount?: string;
  formStep: SellFormStep;
};

const initialState: TradingSellState = { ...emptyQuotesState<'sell'>(), formStep: 'PREVIEW' };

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
    setFormStep: (state, { payload }: PayloadAction<SellFormStep>) => ({
      ...state,
      formStep: payload,
    }),
    clearState: () => initialState,
  },
});

export const tradingSellActions = slice.actions;
export const tradingSellReducer = slice.reducer;

export const selectTradingSell = ({ trading }: RootState) => trading.sell;
export const selectTradingSellSelectedQuote = (state: RootState) =>
  selectTradingSell(state).selectedQuote;
export const selectTradingSellIsLoading = (state: RootState) => selectTradingSell(state).isLoading;
export const selectTradingSellFormStep = (state: RootState) => selectTradingSell(state).formStep;
export const selectSellSelectedSendAccount = (state: RootState): Account | undefined =>
  selectAccountByKey(state, selectTradingSell(state).sendAccountKey);
