// What all kinds of trades share: which tab is open, the service's tables, and how far a provider's page got.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import type { TradingCoins, TradingProviders } from '../records/catalogue';
import type { CryptoId, TradeType, TradingType } from '../records/quotes';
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
  /** The time is in milliseconds. */
  loadedAt: number;
};

type TradingGeneralState = {
  environment: TradingEnvironment;
  activeType?: TradingType;
  isAmountInputActive: boolean;
  providerConfirmationStatus: ProviderConfirmationStatus;
  /** The pickers write what the forms are about, and forms that closed find it again. */
  sendCoins: Partial<Record<Exclude<TradeType, 'buy'>, CryptoId>>;
  receiveCoins: Partial<Record<Exclude<TradeType, 'sell'>, CryptoId>>;
  catalogue?: Catalogue;
  hasCatalogueFailed: boolean;
};

const initialState: TradingGeneralState = {
  environment: 'production',
  isAmountInputActive: false,
  providerConfirmationStatus: 'inactive',
  hasCatalogueFailed: false,
  sendCoins: {},
  receiveCoins: {},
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
    chooseSendCoin(
      { sendCoins },
      { payload }: PayloadAction<{ type: 'sell' | 'exchange'; cryptoId: CryptoId }>,
    ) {
      sendCoins[payload.type] = payload.cryptoId;
    },
    /** Coins to pay with belong to accounts of the wallet that was selected. */
    clearSendCoins(state) {
      state.sendCoins = {};
    },
    chooseReceiveCoin(
      { receiveCoins },
      { payload }: PayloadAction<{ type: 'buy' | 'exchange'; cryptoId: CryptoId }>,
    ) {
      receiveCoins[payload.type] = payload.cryptoId;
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
/** Without coins and providers no form can ask for offers. */
export const selectIsTradingCatalogueMissing = ({ trading }: RootState): boolean =>
  trading.general.hasCatalogueFailed && !trading.general.catalogue;
export const selectIsAmountInputActive = ({ trading }: RootState): boolean =>
  trading.general.isAmountInputActive;
export const selectTradingProviderConfirmationStatus = ({ trading }: RootState) =>
  trading.general.providerConfirmationStatus;
export const selectTradingSendCoin = ({ trading }: RootState, type: 'sell' | 'exchange') =>
  trading.general.sendCoins[type];
export const selectTradingReceiveCoin = ({ trading }: RootState, type: 'buy' | 'exchange') =>
  trading.general.receiveCoins[type];
