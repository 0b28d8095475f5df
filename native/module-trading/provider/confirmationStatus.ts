import { injectDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectSendPrecomposedTx } from '@velto-common/send';
import {
  type ProviderConfirmationStatus,
  selectTradingProviderConfirmationStatus,
  tradingActions,
} from '@velto-common/trading';
import { useCallback, useEffect } from 'react';

/** No provider needs longer to ask for coins that it wants. */
export const CONFIRMATION_WAIT_MS = 85_000;

const isClosed = (status: ProviderConfirmationStatus) =>
  status === 'window_closed_with_success' || status === 'window_closed_incomplete';

export function useDispatchProviderConfirmationStatus() {
  const { dispatch } = useServices(injectDispatch);
  return useCallback(
    (status: ProviderConfirmationStatus) =>
      void dispatch(tradingActions.setProviderConfirmationStatus(status)),
    [dispatch],
  );
}

/** The sale is followed from the provider's page to the payment that it asks for, as long as its screen is there. */
export function useProviderConfirmationStatus(): ProviderConfirmationStatus {
  const status = useSelector(selectTradingProviderConfirmationStatus);
  const isPaymentReady = useSelector((state) => selectSendPrecomposedTx(state)?.type === 'final');
  const setStatus = useDispatchProviderConfirmationStatus();

  useEffect(() => {
    if (isPaymentReady && (isClosed(status) || status === 'confirmation_failed'))
      setStatus('confirmation_success');
  }, [isPaymentReady, status, setStatus]);

  useEffect(() => {
    if (!isClosed(status)) return;
    const timer = setTimeout(() => setStatus('confirmation_failed'), CONFIRMATION_WAIT_MS);
    return () => clearTimeout(timer);
  }, [status, setStatus]);

  useEffect(() => () => setStatus('inactive'), [setStatus]);

  return status;
}
