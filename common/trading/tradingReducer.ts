import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { tradingBuyReducer } from './buy/buySlice';
import { tradingExchangeReducer } from './exchange/exchangeSlice';
import { tradingSellReducer } from './sell/sellSlice';
import { tradingGeneralReducer } from './state/tradingSlice';
import { nameTrade } from './trades/nameTrade';
import { tradingTradesActions, tradingTradesReducer } from './trades/tradesSlice';

const slices = combineReducers({
  general: tradingGeneralReducer,
  buy: tradingBuyReducer,
  sell: tradingSellReducer,
  exchange: tradingExchangeReducer,
  trades: tradingTradesReducer,
});

export type TradingState = ReturnType<typeof slices>;

/** The trades outlive a restart, and the tables don't: so the trades take their names along. */
export const tradingReducer: Reducer<TradingState> = (state, action) =>
  slices(
    state,
    tradingTradesActions.saveTrade.match(action)
      ? { ...action, payload: nameTrade(action.payload, state?.general.catalogue) }
      : action,
  );

declare module '@velto-common/redux-utils' {
  interface RootState {
    trading: TradingState;
  }
}
