import { captureException } from '@korvel/utils';
import { useNetInfo } from '@react-native-community/netinfo';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  selectExchangeSelectedReceiveAccount,
  selectTradeInHand,
  selectTradingExchangeFormStep,
  selectTradingExchangeSelectedQuote,
  type TradeFailure,
} from '@velto-common/trading';
import { useAlert } from '@velto-native/alerts';
import { useDebounce } from '@velto-native/hooks';
import { Translation } from '@velto-native/intl';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { getReceiveAccountAddressText } from '../forms';
import { useExchangeAnalyticsStepReport } from '../reporting';
import { useCloseTradingFlow } from '../stack/useCloseTradingFlow';
import { useComposeTradingTransaction } from '../transaction/useComposeTradingTransaction';
import { useExchangeFlow } from '../transaction/useExchangeFlow';
import { useOfferEnd } from '../watching';

const TEXTS = 'moduleTrading.tradingExchangePreviewScreen';

/** Another try can help where the service or the network was at fault, and not the answer. */
const isPassing = (failure: TradeFailure | undefined) =>
  failure === undefined || failure.type === 'service' || failure.type === 'incomplete';

/** Another try may mend some failures: the user is asked for it, and reads whether the phone is offline. */
function useRetryAlert(retry: () => unknown) {
  const { showAlert } = useAlert();
  const { isInternetReachable } = useNetInfo();
  const debounce = useDebounce();
  const close = useCloseTradingFlow();
  const report = useExchangeAnalyticsStepReport('exchange-preview');
  const [hasFailed, setHasFailed] = useState(false);
  const isOffline = isInternetReachable === false;
  useEffect(() => {
    if (!hasFailed) return;
    setHasFailed(false);
    showAlert({
      pictogramVariant: 'critical',
      title: <Translation id={`${TEXTS}.confirmationAlertTitle`} />,
      description: isOffline ? (
        <Translation id="moduleTrading.error.deviceOfflineDescription" />
      ) : undefined,
      primaryButtonTitle: <Translation id="generic.buttons.tryAgain" />,
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
      onPressPrimaryButton: () => {
        report('retry');
        retry();
      },
      secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
      secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
      onPressSecondaryButton: () => {
        report('cancel');
        close();
      },
    });
  }, [hasFailed, isOffline, close, retry, report, showAlert]);
  return useCallback(() => debounce(() => setHasFailed(true)), [debounce]);
}

/**
 * The order is made as the preview opens, and its payment composed. What the user has to read stays on the screen; what
 * another try may mend is asked in an alert.
 */
export function usePreviewConfirmation() {
  const { getState } = useStore<RootState>();
  const [isConfirming, setIsConfirming] = useState(false);
  const [failure, setFailure] = useState<TradeFailure>();
  const latest = useRef<(given?: ExchangeQuote) => Promise<unknown>>(async () => {});
  const confirmLatest = useCallback(() => void latest.current().catch(captureException), []);
  const askForRetry = useRetryAlert(confirmLatest);
  const { confirmTrade, openWaitingPage } = useExchangeFlow({
    flowType: 'swap',
    // The service knows the order by its id, so it is asked again after its page.
    onBack: confirmLatest,
    onRefused: useCallback(() => setFailure({ type: 'refused' }), []),
  });
  const { composeTradingTransaction } = useComposeTradingTransaction({ tradeType: 'exchange' });
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const confirm = async (given?: ExchangeQuote) => {
    // A new offer may come after its user has left.
    if (isGone.current) return;
    // An approval or another limit may have brought a new offer since the last render.
    const quote = given ?? selectTradingExchangeSelectedQuote(getState());
    const receiver = selectExchangeSelectedReceiveAccount(getState());
    const receiveAddress = getReceiveAccountAddressText(receiver);
    if (!receiveAddress) return setFailure({ type: 'receiver' });
    setIsConfirming(true);
    setFailure(undefined);
    try {
      const order = { receiveAddress, trade: quote, approvalFlow: false };
      const isConfirmed = await confirmTrade(order);
      if (isConfirmed && selectTradingExchangeFormStep(getState()) !== 'SIGN_DATA')
        await composeTradingTransaction();
    } catch (error) {
      if (isGone.current) return;
      console.error('Failed to confirm trade', error);
      const known = error as TradeFailure | undefined;
      if (isPassing(known)) askForRetry();
      else setFailure(known);
    } finally {
      setIsConfirming(false);
    }
  };
  latest.current = confirm;
  useEffect(() => confirmLatest(), [confirmLatest]);

  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const order = useSelector((state) => selectTradeInHand(state, quote?.orderId));
  const isOver = useOfferEnd(order) === 'unpaid';
  return {
    confirm,
    compose: composeTradingTransaction,
    isConfirming,
    openWaitingPage,
    failure: isOver && !isConfirming ? ({ type: 'expired' } as const) : failure,
  };
}
