import { useIsFocused } from '@react-navigation/native';
import type { RootState } from '@velto-common/redux-utils';
import { selectSigning } from '@velto-common/send';
import { selectTradingTradeByOrderId } from '@velto-common/trading';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

type Options = { orderId?: string; isDue: boolean; compose: () => unknown };

/** A review that was left takes the payment with it: back from there it is composed anew. */
export function useComposeAfterReview({ orderId, isDue, compose }: Options): void {
  const { getState } = useStore<RootState>();
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (!isFocused) {
      wasLeft.current = true;
      return;
    }
    if (!wasLeft.current) return;
    wasLeft.current = false;
    const isPaid = selectTradingTradeByOrderId(getState(), orderId)?.txid !== undefined;
    const isGone = selectSigning(getState())?.purpose !== orderId;
    if (isDue && isGone && !isPaid) compose();
  }, [isFocused, orderId, isDue, compose, getState]);
}
