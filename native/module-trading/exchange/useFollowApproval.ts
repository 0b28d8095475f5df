import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectTradingExchangeSelectedQuote, tradingExchangeActions } from '@velto-common/trading';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useOpenAlone } from '../stack/useOpenAlone';
import type { ExchangeFlowType } from '../transaction/useExchangeFlow';

/** From an allowance that is out to the screen that waits for its block: it isn't asked for a second time. */
export function useFollowApproval(flowType: ExchangeFlowType) {
  const openAlone = useOpenAlone();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  return useCallback(
    (txid: string | undefined) => {
      const quote = selectTradingExchangeSelectedQuote(getState());
      if (!quote || !txid) return;
      dispatch(
        tradingExchangeActions.saveSelectedQuote({
          ...quote,
          approvalSendTxHash: txid,
          status: 'APPROVAL_PENDING',
        }),
      );
      openAlone(TradingStackRoutes.TradingConfirming, { flowType });
    },
    [dispatch, flowType, getState, openAlone],
  );
}
