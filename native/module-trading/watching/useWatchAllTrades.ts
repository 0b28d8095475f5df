import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  selectDeviceTradingTrades,
  selectTradesToWatchByAccount,
  tradingThunks,
} from '@velto-common/trading';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useReloadTimer } from './useReloadTimer';

const refreshLimitSeconds = 120;

export function useAllTradesReloadTimer() {
  const dispatch = useDispatch();
  const { tradesByAccount, tradesToWatch } = useSelector(selectTradesToWatchByAccount);
  const [hasFetchedInitialTrades, setHasFetchedInitialTrades] = useState(false);
  const isFetching = useRef(false);
  const { timer, shouldReload, resetCount } = useReloadTimer({
    isEnabled: tradesToWatch.length > 0,
    refreshLimitSeconds,
  });
  const { reset } = timer;
  const refreshAllTrades = useCallback(async () => {
    if (!tradesByAccount.length) return;
    for (const { account, trades } of tradesByAccount)
      for (const trade of trades)
        await dispatch(tradingThunks.watchTradeThunk({ account, trade, refreshCount: resetCount }));
    setHasFetchedInitialTrades(true);
    reset();
  }, [dispatch, tradesByAccount, resetCount, reset]);
  return {
    refreshAllTrades,
    shouldReload,
    hasFetchedInitialTrades,
    isFetching: () => isFetching.current,
    setIsFetching: (value: boolean) => {
      isFetching.current = value;
    },
    tradesToWatch,
    tradesByAccount,
  };
}

/** The selected wallet's trades are followed as long as this hook's screen is there. */
export function useWatchAllTrades() {
  const allTrades = useSelector(selectDeviceTradingTrades);
  const reload = useAllTradesReloadTimer();
  const { refreshAllTrades, shouldReload, hasFetchedInitialTrades, tradesToWatch } = reload;
  useEffect(() => {
    if (reload.isFetching() || (hasFetchedInitialTrades && !shouldReload)) return;
    reload.setIsFetching(true);
    refreshAllTrades().finally(() => reload.setIsFetching(false));
  });
  return {
    allTrades,
    tradesToWatch,
    totalTrades: allTrades.length,
    tradesWatching: tradesToWatch.length,
    manualRefresh: refreshAllTrades,
  };
}
