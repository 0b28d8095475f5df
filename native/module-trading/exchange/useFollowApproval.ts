import { CommonActions, useNavigation } from '@react-navigation/native';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectTradingExchangeSelectedQuote, tradingExchangeActions } from '@velto-common/trading';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { ExchangeFlowType } from '../transaction/useExchangeFlow';

/** From an allowance that is out to the screen that waits for its block: it isn't asked for a second time. */
export function useFollowApproval(flowType: ExchangeFlowType) {
  const navigation = useNavigation();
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
      navigation.dispatch(
        CommonActions.reset({
          index: 0,
          routes: [{ name: TradingStackRoutes.TradingConfirming, params: { flowType } }],
        }),
      );
    },
    [dispatch, flowType, getState, navigation],
  );
}
