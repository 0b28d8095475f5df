import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  isFinalStatus,
  selectWatchedTrade,
  type TradeType,
  tradingThunks,
} from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import { useEffect, useMemo } from 'react';
import { useStore } from 'react-redux';
import { useTransactionStateChangeAnalyticsReporting } from './useTransactionStateChangeAnalyticsReporting';

/**
 * Sellers wait with the coins in hand. Buyers come back from the provider's page: somebody who has paid there and reads
 * for minutes that nobody did may pay for another order.
 */
const PERIODS_MS: Record<TradeType, number> = { buy: 10_000, sell: 10_000, exchange: 120_000 };

export type WatchTradeOptions = {
  /** The service is asked nothing without an account. */
  accountKey: AccountKey | undefined;
  orderId: string;
  /** The service is asked once, and no more, about a trade that isn't in progress. */
  isInProgress: boolean;
  isEnabled: boolean;
  shouldReportAnalytics: boolean;
};

export function useWatchTrade(options: WatchTradeOptions): void {
  const { accountKey, orderId, isInProgress, isEnabled, shouldReportAnalytics } = options;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const trade = useSelector((state) => selectWatchedTrade(state, accountKey, orderId)?.trade);
  const type = trade?.tradeType;
  const isOver = !trade || isFinalStatus(trade.tradeType, trade.data.status);
  useTransactionStateChangeAnalyticsReporting(
    useMemo(() => (trade && shouldReportAnalytics ? [trade] : []), [trade, shouldReportAnalytics]),
  );

  useEffect(() => {
    if (!isEnabled || isOver || !type) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLeft = false;
    const ask = async (refreshCount: number) => {
      const watched = selectWatchedTrade(getState(), accountKey, orderId);
      if (watched) await dispatch(tradingThunks.watchTradeThunk({ ...watched, refreshCount }));
      if (isLeft || !isInProgress) return;
      timer = setTimeout(() => ask(refreshCount + 1), PERIODS_MS[type]);
    };
    ask(0);
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [dispatch, getState, accountKey, orderId, isInProgress, isEnabled, isOver, type]);
}
