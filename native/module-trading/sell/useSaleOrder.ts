import { type RootState, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type SellBankAccount,
  selectSellSelectedSendAccount,
  selectTradingProviders,
  selectTradingSellSelectedQuote,
  selectTradingTradeByOrderId,
  sellThunks,
  sellUtils,
  type TradeFailure,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { buildTradingUrl, toReturnUrl, useProviderPage } from '../provider';
import { useDispatchProviderConfirmationStatus } from '../provider/confirmationStatus';

/** The check runs once, when the sale begins: some providers pay to a bank account that they know. */
export function useSellBankAccountVerificationOnMount({
  doBankAccountVerificationCheck,
}: {
  doBankAccountVerificationCheck: () => void;
}): void {
  const latest = useRef(doBankAccountVerificationCheck);
  latest.current = doBankAccountVerificationCheck;
  useEffect(() => latest.current(), []);
}

/**
 * The order is made as the sale begins, after the choice of a bank account and the provider's page where it has them.
 */
export function useSaleOrder() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const setConfirmationStatus = useDispatchProviderConfirmationStatus();
  const quote = useSelector(selectTradingSellSelectedQuote);
  const account = useSelector(selectSellSelectedSendAccount);
  const [failure, setFailure] = useState<TradeFailure>();
  const [bankAccount, setBankAccount] = useState<SellBankAccount>();
  const [isChoosing, setIsChoosing] = useState(false);
  const isOrdered = () => selectTradingTradeByOrderId(getState(), quote?.orderId) !== undefined;

  const latest = useRef(() => {});
  const { showPage, openWaitingPage } = useProviderPage({
    type: 'sell',
    // The service knows the order by its id, so it is asked again whether the user has logged in or not.
    onBack: useCallback(() => latest.current(), []),
    onRefused: useCallback(() => setFailure({ type: 'refused' }), []),
  });

  const running = useRef<{ abort: () => void }>(undefined);
  useEffect(() => () => running.current?.abort(), []);
  const confirm = async () => {
    if (!quote || !account || running.current) return;
    const { orderId } = quote;
    const returnLink = buildTradingUrl({ actionType: 'trade', tradeType: 'sell', orderId });
    setFailure(undefined);
    setIsChoosing(false);
    const order = dispatch(
      sellThunks.confirmTradeThunk({
        account,
        bankAccount,
        returnUrl: toReturnUrl(returnLink),
        triggerAnalyticsTradeConfirmation: () =>
          analytics.report({
            type: events.tradingConfirmTradeEvent.name,
            payload: { type: 'sell' },
          }),
        processResponseData: ({ tradeForm }) =>
          tradeForm && showPage({ form: tradeForm.form, returnLink }),
      }),
    );
    running.current = order;
    const made = await order;
    running.current = undefined;
    if (!sellThunks.confirmTradeThunk.fulfilled.match(made)) {
      if (!made.meta.aborted) setFailure(made.payload ?? { type: 'service', code: 'failed' });
    } else if (made.payload) {
      // The wait begins at once where the provider has no page.
      setConfirmationStatus('window_closed_with_success');
    }
  };
  latest.current = () => {
    if (!isOrdered()) confirm();
  };

  useSellBankAccountVerificationOnMount({
    doBankAccountVerificationCheck: () => {
      if (!quote) return;
      // An order that was left half-way waits at its provider's.
      if (isOrdered()) return setConfirmationStatus('window_closed_with_success');
      const sale = { sellInfo: selectTradingProviders(getState(), 'sell'), quote };
      if (sellUtils.getStepForQuote(sale) !== 'BANK_ACCOUNT') return void confirm();
      setBankAccount(quote.bankAccounts?.find(({ verified }) => verified));
      setIsChoosing(true);
    },
  });
  return { confirm, failure, bankAccount, setBankAccount, isChoosing, openWaitingPage };
}
