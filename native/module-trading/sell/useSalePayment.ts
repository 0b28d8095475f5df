import type { TradingSellTrade } from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import { useEffect, useRef } from 'react';
import { useOpenPaidTrade } from '../review/useOpenPaidTrade';
import { useClearTradingStateOnUnmount } from '../transaction/useClearTradingState';
import { useComposeAfterReview } from '../transaction/useComposeAfterReview';
import {
  useComposeFailure,
  useComposeTradingTransaction,
} from '../transaction/useComposeTradingTransaction';
import { useOfferEnd, useWatchTrade } from '../watching';

type ComposeRule = {
  orderId?: string;
  status?: string;
  destinationAddress?: string;
  /** The tag tells the provider whose the coins are. */
  destinationTag?: string;
  composeTradingTransaction: () => unknown;
};

/** Providers repeat that they want the coins until they have seen them, and may tell last where they go. */
export function useComposeSellTransactionWhenRequired({
  orderId = '',
  status,
  destinationAddress = '',
  destinationTag = '',
  composeTradingTransaction,
}: ComposeRule): void {
  const composed = useRef('');
  useEffect(() => {
    const payment = [orderId, destinationAddress, destinationTag].join();
    if (status !== 'SEND_CRYPTO' || payment === composed.current) return;
    composed.current = payment;
    composeTradingTransaction();
  }, [orderId, status, destinationAddress, destinationTag, composeTradingTransaction]);
}

type Order = {
  orderId: string | undefined;
  accountKey: AccountKey | undefined;
  /** The trade is there once the order is made. */
  trade: TradingSellTrade | undefined;
};

/** The payment is ready as soon as the provider wants the coins. */
export function useSalePayment({ orderId, accountKey, trade }: Order) {
  const { composeTradingTransaction: compose } = useComposeTradingTransaction({
    tradeType: 'sell',
  });
  const isUnpaid = trade !== undefined && !trade.txid;
  useWatchTrade({
    accountKey: trade?.accountKey,
    orderId: orderId ?? '',
    isInProgress: true,
    isEnabled: isUnpaid,
    shouldReportAnalytics: false,
  });
  useComposeSellTransactionWhenRequired({
    orderId,
    status: isUnpaid ? trade.data.status : undefined,
    destinationAddress: trade?.data.destinationAddress,
    destinationTag: trade?.data.destinationTag,
    composeTradingTransaction: compose,
  });
  useComposeAfterReview({ orderId, isDue: trade?.data.status === 'SEND_CRYPTO', compose });
  useOpenPaidTrade(accountKey, orderId);
  useClearTradingStateOnUnmount();
  const composeFailure = useComposeFailure(orderId);
  const isOver = useOfferEnd(trade) === 'unpaid';
  return { compose, composeFailure: isOver ? undefined : composeFailure, isOver };
}
