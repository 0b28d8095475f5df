import { type RootState, useDispatch, useServices } from '@velto-common/redux-utils';
import {
  chooseReceiveAccountThunk,
  selectExchangeSelectedReceiveAccount,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useOpenAlone } from '../stack/useOpenAlone';
import { useForgetAmount } from '../transaction/useForgetAmount';

/** The trade takes the place of all screens of its payment: nobody can go back to them. */
export function useOpenTrade(orderId: string) {
  const openAlone = useOpenAlone();
  return useCallback(
    () => openAlone(TradingStackRoutes.TradingHistoryDetail, { orderId }),
    [openAlone, orderId],
  );
}

/** The payment of this trade has just left. */
export function useCompleteTrade(type: 'sell' | 'exchange', orderId: string) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const openTrade = useOpenTrade(orderId);
  const forgetAmount = useForgetAmount();
  return useCallback(() => {
    forgetAmount(type);
    analytics.report({ type: events.tradingSuccessEvent.name, payload: { type } });
    const accountKey = selectExchangeSelectedReceiveAccount(getState())?.account.key;
    // This provider knows the address now: the next exchange gets another one.
    if (type === 'exchange' && accountKey)
      dispatch(chooseReceiveAccountThunk({ accountKey, type }));
    openTrade();
  }, [analytics, dispatch, forgetAmount, getState, openTrade, type]);
}
