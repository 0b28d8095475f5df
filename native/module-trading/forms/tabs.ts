import { injectDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectActiveTradingType, type TradingType, tradingActions } from '@velto-common/trading';
import { useCallback } from 'react';

export const TABS: readonly TradingType[] = ['buy', 'exchange', 'sell', 'concierge'];

export function useTradingTabs() {
  const { dispatch } = useServices(injectDispatch);
  const activeTab = useSelector(selectActiveTradingType) ?? 'buy';
  const setActiveTab = useCallback(
    (type: TradingType) => void dispatch(tradingActions.setActiveTradingType(type)),
    [dispatch],
  );
  return { activeTab, setActiveTab };
}
