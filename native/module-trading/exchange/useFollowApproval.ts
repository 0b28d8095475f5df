import { useIsFocused } from '@react-navigation/native';
import { readApproval } from '@velto-common/allowances';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  findPendingApprovalTxid,
  selectTradingExchangeSelectedQuote,
  tradingExchangeActions,
} from '@velto-common/trading';
import { selectAccountTransactions } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback, useEffect } from 'react';
import { useStore } from 'react-redux';
import { useOpenAlone } from '../stack/useOpenAlone';
import type { ExchangeFlowType } from '../transaction/useExchangeFlow';

/** An allowance that is out leads to the screen that waits for its block: it isn't asked for a second time. */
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

type Sent = { quote: ExchangeQuote; accountKey: AccountKey; flowType: ExchangeFlowType };

/** An allowance that waits for its block isn't asked for again when somebody comes back to it. */
export function useFollowPendingApproval({ quote, accountKey, flowType }: Sent): void {
  const isFocused = useIsFocused();
  const followApproval = useFollowApproval(flowType);
  const pending = useSelector((state) => {
    const transactions = selectAccountTransactions(state, accountKey);
    const txid = findPendingApprovalTxid(transactions, quote);
    const sent = transactions.find((one) => one.txid === txid);
    const [contract] = sent?.details.vout.flatMap(({ addresses }) => addresses ?? []) ?? [];
    const approval = readApproval({ to: contract, data: sent?.ethereumSpecific?.data });
    const isRevoked = approval?.amount === '0';
    // An allowance that was given just now can be taken back all the same.
    return flowType === 'approve' || isRevoked ? txid : undefined;
  });
  useEffect(() => {
    if (isFocused && pending) followApproval(pending);
  }, [isFocused, pending, followApproval]);
}
