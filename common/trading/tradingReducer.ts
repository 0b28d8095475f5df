import { combineReducers } from '@reduxjs/toolkit';
import { tradingBuyReducer } from './buy/buySlice';
import { tradingExchangeReducer } from './exchange/exchangeSlice';
import { tradingSellReducer } from './sell/sellSlice';
import { tradingGeneralReducer } from './state/tradingSlice';
import { tradingTradesReducer } from './trades/tradesSlice';

/** The trades outlive a restart, the rest doesn't. */
export const tradingReducer = combineReducers({
  general: tradingGeneralReducer,
  buy: tradingBuyReducer,
  sell: tradingSellReducer,
  exchange: tradingExchangeReducer,
  trades: tradingTradesReducer,
});

export type TradingState = ReturnType<typeof tradingReducer>;

declare module '@velto-common/redux-utils' {
  interface RootState {
    trading: TradingState;
  }
}
