import { selectAccountByKey } from '@velto-common/accounts';
import { featureUsed } from '@velto-common/feedback';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectSigning } from '@velto-common/send';
import { selectTradingAccountKeyByTradeType } from '@velto-common/trading';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { getPaymentRequests } from './paymentRequests';
import {
  beginSigning,
  pushTradingTransactionThunk,
  signAndPushTradingTransactionThunk,
  type TradeSignFailure,
} from './signTrade';
import { type PaidTradeType, selectTradeToPay } from './tradeForm';
import { useConsent } from './useConsent';

export type SignAndSend = (attempt: {
  nextStep?: (txid?: string) => void;
  onError: (failure: TradeSignFailure | string) => void;
}) => Promise<void>;

/** A signed transaction is only sent: a second signature could be a second payment. */
export function useSignAndSend(tradeType: PaidTradeType) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { isConsentRequested, waitForConsent, resolveConsent } = useConsent();

  const signAndSendTransaction: SignAndSend = useCallback(
    async ({ nextStep, onError }) => {
      const state = getState();
      const trade = selectTradeToPay(state, tradeType);
      const signing = selectSigning(state);
      const accountKey = selectTradingAccountKeyByTradeType(state, tradeType);
      const selectedAccount = selectAccountByKey(state, accountKey);
      const { what, purpose, signed } = signing ?? {};
      // A transaction that is left over from another trade must never be signed for this one.
      const isOfTrade = trade !== undefined && purpose === trade.orderId;
      if (!selectedAccount || !isOfTrade || what?.kind !== 'transaction')
        return onError({ type: 'incomplete' });
      const waitForPushApprovalPromise = waitForConsent;
      if (signed) {
        const pushed = await dispatch(
          pushTradingTransactionThunk({ selectedAccount, waitForPushApprovalPromise }),
        );
        if (pushTradingTransactionThunk.fulfilled.match(pushed))
          nextStep?.(pushed.payload.payload.txid);
        else onError((pushed.payload as TradeSignFailure) ?? { type: 'push-transaction-failed' });
        return;
      }
      const isWanted = beginSigning(dispatch, getState);
      const requests = await getPaymentRequests(dispatch, tradeType, selectedAccount);
      if (!isWanted()) return onError({ type: 'sign-cancelled' });
      if ('failure' in requests) return onError(requests.failure);
      const sent = await dispatch(
        signAndPushTradingTransactionThunk({
          formState: { ...what.form, paymentRequest: requests.summary },
          precomposedTransaction: what.transaction,
          selectedAccount,
          paymentRequests: requests.paymentRequests,
          waitForPushApprovalPromise,
        }),
      );
      if (signAndPushTradingTransactionThunk.fulfilled.match(sent)) {
        if (requests.summary) dispatch(featureUsed('slip24'));
        nextStep?.(sent.payload.payload.txid);
      } else onError((sent.payload as TradeSignFailure) ?? { type: 'sign-tx-error' });
    },
    [dispatch, getState, tradeType, waitForConsent],
  );

  return {
    signAndSendTransaction,
    isTransactionSendConsentRequested: isConsentRequested,
    resolveTransactionSendConsent: resolveConsent,
  };
}

export const useSellFlow = () => useSignAndSend('sell');
