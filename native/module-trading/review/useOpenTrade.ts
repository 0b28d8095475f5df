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
