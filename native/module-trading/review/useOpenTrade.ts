import { useServices } from '@velto-common/redux-utils';
import type { TradeType } from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useOpenAlone } from '../stack/useOpenAlone';

/** From the payment to the trade: nothing before it can be gone back to. */
export function useOpenTrade(orderId: string) {
  const openAlone = useOpenAlone();
  return useCallback(
    () => openAlone(TradingStackRoutes.TradingHistoryDetail, { orderId }),
    [openAlone, orderId],
  );
}

/** The same for a trade whose payment has just left. */
export function useCompleteTrade(type: TradeType, orderId: string) {
  const { analytics } = useServices(injectNativeAnalytics);
  const openTrade = useOpenTrade(orderId);
  return useCallback(() => {
    analytics.report({ type: events.tradingSuccessEvent.name, payload: { type } });
    openTrade();
  }, [analytics, openTrade, type]);
}
