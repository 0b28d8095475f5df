import {
  injectDispatch,
  type RootState,
  useSelector,
  useServices,
} from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  exchangeThunks,
  selectExchangeSelectedReceiveAccount,
  selectExchangeSelectedSendAccount,
  selectTradingExchangeSelectedQuote,
  type TradeFailure,
  type TradingApprovalType,
  tradingExchangeActions,
} from '@velto-common/trading';
import { useIsThere } from '@velto-native/hooks';
import { useTranslate } from '@velto-native/intl';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { getReceiveAccountAddressText } from '../forms';
import { useExchangeAnalyticsStepReport } from '../reporting';
import { clearTradingStateThunk } from '../transaction/signTrade';
import { useComposeTradingTransaction } from '../transaction/useComposeTradingTransaction';

/** The service names the transaction that sets an allowance. */
export function useApprovalFlow() {
  const { dispatch } = useServices(injectDispatch);
  const { getState } = useStore<RootState>();
  const { translate } = useTranslate();
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const account = useSelector(selectExchangeSelectedSendAccount);
  const receiveAddress = getReceiveAccountAddressText(
    useSelector(selectExchangeSelectedReceiveAccount),
  );
  const { composeTradingTransaction } = useComposeTradingTransaction({ tradeType: 'exchange' });
  const [isConfirming, setIsConfirming] = useState(false);
  const [error, setError] = useState<string | null>(null);
  /** The answer would have allowed this instead: nobody is asked to sign that. */
  const [failure, setFailure] = useState<TradeFailure>();
  const isThere = useIsThere();

  const confirmApproval = useCallback(
    async (trade: ExchangeQuote | undefined): Promise<ExchangeQuote | undefined> => {
      if (!account || !receiveAddress || !trade) return undefined;
      setIsConfirming(true);
      setError(null);
      setFailure(undefined);
      // A transaction that was composed for another choice must not be signed under this one.
      dispatch(clearTradingStateThunk());
      try {
        const updated = await dispatch(
          exchangeThunks.confirmApprovalThunk({
            trade,
            receiveAddress,
            account,
            processResponseData: () => {},
          }),
        ).unwrap();
        // Composed now, it would take the place of what its user is about to pay since.
        if (!isThere.current) return undefined;
        if (!updated) {
          setError(translate('moduleTrading.confirmApprovalError'));
          return undefined;
        }
        dispatch(tradingExchangeActions.saveSelectedQuote(updated));
        await composeTradingTransaction();
        return updated;
      } catch (problem) {
        console.error('Failed to confirm approval trade', problem);
        setError(translate('moduleTrading.confirmApprovalError'));
        if ((problem as TradeFailure | undefined)?.type === 'fault')
          setFailure(problem as TradeFailure);
        return undefined;
      } finally {
        setIsConfirming(false);
      }
    },
    [account, receiveAddress, composeTradingTransaction, dispatch, isThere, translate],
  );

  const onApprovalTypeChange = useCallback(
    (approvalType: TradingApprovalType) => {
      const current = selectTradingExchangeSelectedQuote(getState());
      if (!current || current.approvalType === approvalType || isConfirming) return;
      const changed = { ...current, approvalType };
      dispatch(tradingExchangeActions.saveSelectedQuote(changed));
      confirmApproval(changed);
    },
    [confirmApproval, dispatch, getState, isConfirming],
  );

  return {
    quote,
    account,
    isReady: account !== undefined && receiveAddress !== undefined,
    isConfirming,
    error,
    failure,
    confirmApproval,
    onApprovalTypeChange,
    compose: composeTradingTransaction,
  };
}

type StartOptions = {
  flow: ReturnType<typeof useApprovalFlow>;
  /** The allowance is set to this as the screen opens. Without an answer the user's choice stays. */
  getApprovalType: (quote: ExchangeQuote) => TradingApprovalType | undefined;
  kind: 'confirm approval' | 'revoke';
};

/** The service is asked once as the screen opens, and again only after that has failed. */
export function useStartApproval({ flow, getApprovalType, kind }: StartOptions): void {
  const { dispatch } = useServices(injectDispatch);
  const report = useExchangeAnalyticsStepReport(
    kind === 'revoke' ? 'revoke-approval' : 'token-approval',
  );
  const [isStarted, setIsStarted] = useState(false);
  const { quote, isReady, confirmApproval } = flow;
  const latest = useRef({ confirmApproval, getApprovalType, report });
  latest.current = { confirmApproval, getApprovalType, report };
  const start = useRef(0);
  useEffect(() => {
    const mine = ++start.current;
    if (isStarted) return;
    if (!quote) {
      console.error(`No quote to ${kind}`);
      return;
    }
    if (!isReady) return;
    setIsStarted(true);
    const approvalType = latest.current.getApprovalType(quote);
    const asked = approvalType ? { ...quote, approvalType } : quote;
    if (approvalType) dispatch(tradingExchangeActions.saveSelectedQuote(asked));
    latest.current.confirmApproval(asked).then((updated) => {
      if (!updated && mine === start.current) setIsStarted(false);
    });
    latest.current.report('visit');
  }, [quote, isReady, isStarted, kind, dispatch]);
  useEffect(
    () => () => {
      start.current = -1;
    },
    [],
  );
}
