// What all kinds of trades share: which tab is open, the service's tables, and how far a provider's page got.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import type { TradingCoins, TradingProviders } from '../records/catalogue';
import type { TradingType } from '../records/quotes';
import type { TradingEnvironment } from '../service/servers';

export type ProviderConfirmationStatus =
  | 'inactive'
  | 'window_opened'
  | 'window_closed_incomplete'
  | 'window_closed_with_success'
  | 'confirmation_failed'
  | 'confirmation_success';

export type Catalogue = {
  coins: TradingCoins;
  providers: TradingProviders;
  /** Milliseconds. */
  loadedAt: number;
};

export type TradingGeneralState = {
  environment: TradingEnvironment;
  activeType?: TradingType;
  isAmountInputActive: boolean;
  providerConfirmationStatus: ProviderConfirmationStatus;
  catalogue?: Catalogue;
  hasCatalogueFailed: boolean;
};

const initialState: TradingGeneralState = {
  environment: 'production',
  isAmountInputActive: false,
  providerConfirmationStatus: 'inactive',
  hasCatalogueFailed: false,
};

const slice = createSlice({
  name: '@trading/general',
  initialState,
  reducers: {
    setTradingEnvironment(state, { payload }: PayloadAction<TradingEnvironment>) {
      state.environment = payload;
      // Another server has other coins and providers.
      delete state.catalogue;
    },
    setActiveTradingType(state, { payload }: PayloadAction<TradingType | undefined>) {
      state.activeType = payload;
    },
    setIsAmountInputActive(state, { payload }: PayloadAction<boolean>) {
      state.isAmountInputActive = payload;
    },
    setProviderConfirmationStatus(state, { payload }: PayloadAction<ProviderConfirmationStatus>) {
      state.providerConfirmationStatus = payload;
    },
    catalogueLoaded(state, { payload }: PayloadAction<Catalogue>) {
      state.catalogue = payload;
      state.hasCatalogueFailed = false;
    },
    catalogueFailed(state) {
      state.hasCatalogueFailed = true;
    },
  },
});

export const tradingActions = slice.actions;
export const tradingGeneralReducer = slice.reducer;

export const selectTradingEnvironment = ({ trading }: RootState) => trading.general.environment;
export const selectActiveTradingType = ({ trading }: RootState) => trading.general.activeType;
export const selectIsAmountInputActive = ({ trading }: RootState): boolean =>
  trading.general.isAmountInputActive;
export const selectTradingProviderConfirmationStatus = ({ trading }: RootState) =>
  trading.general.providerConfirmationStatus;
