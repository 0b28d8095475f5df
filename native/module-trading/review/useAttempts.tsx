import { createDeferred, type Deferred } from '@korvel/utils';
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import {
  cancelSignSendFormTransactionThunk,
  selectHandedOverTxid,
  selectSigning,
} from '@velto-common/send';
import { isSilentSendRejection, selectTradeInHand, type TradeType } from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { LOST_ANSWER, selectHasReviewedArrived } from '@velto-native/transaction-management';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { FlowAction } from '../reporting';
import type { ExchangeFlowType } from '../transaction/useExchangeFlow';
import type { SignAndSend } from '../transaction/useSignAndSend';
import { useTradingOutputsReviewErrorAlert } from './reviewPieces';

export type TradingTransactionReviewProps = {
  accountKey: AccountKey;
  tokenContract?: string;
  orderId: string;
  tradingType: Extract<TradeType, 'sell' | 'exchange'>;
  signAndSendTransaction: (...args: Parameters<SignAndSend>) => Promise<unknown>;
  isTransactionSendConsentRequested: boolean;
  resolveTransactionSendConsent: (isGiven: boolean) => void;
  reportToAnalytics: (step: string, action: FlowAction) => void;
  exchangeFlowType?: ExchangeFlowType;
  isDexExchange?: boolean;
  /** The flow goes on here once a server has the transaction, or may have it, or the exchange the signed order. */
  onSent: (txid?: string) => void;
};

const texts = 'moduleTrading.review';

const refusals = 'moduleSend.review.outputs.errorAlert';

/** These failures end the review: trying again can't help. Back at the screen before it, the payment is composed anew. */
const endings: Record<string, { title: TranslationKey; description: TranslationKey }> = {
  'would-fail': {
    title: `${texts}.wouldFail.title`,
    description: `${texts}.wouldFail.description`,
  },
  'payment-request': {
    title: `${texts}.unsigned.title`,
    description: `${texts}.unsigned.description`,
  },
  expired: {
    title: 'moduleTrading.tradingReviewOutputs.expiredAlert.title',
    description: 'moduleTrading.tradingReviewOutputs.expiredAlert.description',
  },
  'push-transaction-refused': {
    title: `${texts}.refused.title`,
    description: `${texts}.refused.description`,
  },
  'push-transaction-pending-conflict': {
    title: `${refusals}.conflict.title`,
    description: `${refusals}.conflict.description`,
  },
  'push-transaction-early': {
    title: `${refusals}.queue.title`,
    description: `${refusals}.queue.description`,
  },
};

/** A review stays where it is as long as its place asks for the device. */
function useOwnPlace() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return useMemo(
    () => ({
      isThere: () => navigation.getState()?.routes.some((route) => route.key === key) === true,
      /** The user has answered already what going back would ask. */
      goBack: () =>
        navigation.dispatch(({ routes, index, ...state }) =>
          CommonActions.reset({ ...state, routes: routes.slice(0, index), index: index - 1 }),
        ),
    }),
    [navigation, key],
  );
}

/** The user reads why nothing was sent, or that the answer got lost, and how to go on from there. */
function useFailureAlert(leave: () => void) {
  const { showAlert } = useAlert();
  const showErrorAlert = useTradingOutputsReviewErrorAlert();
  return useCallback(
    (type: string, tryAgain: () => void) => {
      const ending = endings[type];
      if (ending)
        return showAlert({
          pictogramVariant: 'warning',
          title: <Translation id={ending.title} />,
          description: <Translation id={ending.description} />,
          primaryButtonTitle: <Translation id="generic.buttons.goBack" />,
          onPressPrimaryButton: leave,
        });
      if (type !== 'push-transaction-uncertain') return showErrorAlert(tryAgain, leave);
      showAlert({
        type: LOST_ANSWER,
        pictogramVariant: 'warning',
        title: <Translation id={`${texts}.uncertain.title`} />,
        description: <Translation id={`${texts}.uncertain.description`} />,
        primaryButtonTitle: <Translation id="generic.buttons.tryAgain" />,
        onPressPrimaryButton: tryAgain,
        secondaryButtonTitle: <Translation id="generic.buttons.close" />,
        onPressSecondaryButton: leave,
      });
    },
    [leave, showAlert, showErrorAlert],
  );
}

/** The first attempt begins as the review opens. An attempt that a later one has replaced has no say any more. */
export function useAttempts({
  orderId,
  signAndSendTransaction,
  isTransactionSendConsentRequested,
  resolveTransactionSendConsent,
  reportToAnalytics,
  onSent,
}: TradingTransactionReviewProps) {
  const place = useOwnPlace();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const attempt = useRef(0);
  const [isStarted, setIsStarted] = useState(true);
  const [isBroadcasting, setIsBroadcasting] = useState(false);
  /** The button that sends waits for this promise. */
  const sending = useRef<Deferred<string | undefined, undefined>>(undefined);
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  /**
   * What a server may have is told of by the trade, or by the screen that waits for an allowance. Anything else is given up
   * for good.
   */
  const leave = useCallback(
    (sentAs: string | undefined = selectHandedOverTxid(getState())) => {
      if (!place.isThere()) return;
      if (sentAs !== undefined) return onSent(sentAs);
      dispatch(cancelSignSendFormTransactionThunk());
      place.goBack();
    },
    [dispatch, getState, place, onSent],
  );
  const tellFailure = useFailureAlert(leave);

  const run = useCallback(
    (isRetry: boolean) => {
      // An alert may outlive its review.
      if (!isShown.current) return;
      const mine = ++attempt.current;
      setIsStarted(true);
      const endSending = (txid?: string) => {
        setIsBroadcasting(false);
        sending.current?.resolve(txid);
      };
      const tryAgain = () => {
        reportToAnalytics('sign-and-send', 'retry');
        run(true);
      };
      const isToBeSent = isRetry && selectSigning(getState())?.signed !== undefined;
      signAndSendTransaction({
        nextStep: (txid) => {
          endSending(txid);
          if (place.isThere()) onSent(txid);
        },
        onError: (failure) => {
          if (mine !== attempt.current || !isShown.current) return;
          endSending();
          const type = typeof failure === 'string' ? failure : failure.type;
          // The user has just read of an earlier payment, whose coins this one may spend. Or the payment was given up, and
          // nothing is left to sign or send. Back at the screen before this one, it is composed anew.
          if (type === 'earlier-payment' || type === 'incomplete') return leave();
          if (isSilentSendRejection(type)) return setIsStarted(false);
          // The order is paid: there is nothing to try again.
          if (type === 'paid') return onSent(selectTradeInHand(getState(), orderId)?.txid);
          // The payment itself leads on once the network has told of it.
          if (!selectHasReviewedArrived(getState())) tellFailure(type, tryAgain);
        },
      });
      // "Try again" is the user's word for sending what is signed already.
      if (isToBeSent) {
        setIsBroadcasting(true);
        resolveTransactionSendConsent(true);
      }
    },
    [
      getState,
      leave,
      onSent,
      orderId,
      place,
      reportToAnalytics,
      resolveTransactionSendConsent,
      signAndSendTransaction,
      tellFailure,
    ],
  );

  const latest = useRef({ run, leave });
  latest.current = { run, leave };
  useEffect(() => {
    // A review that is opened again while its payment is being sent has nothing left to do.
    if (selectHandedOverTxid(getState())) latest.current.leave();
    else latest.current.run(false);
  }, [getState]);

  const send = useCallback(() => {
    sending.current = createDeferred<string | undefined>();
    setIsBroadcasting(true);
    // After a try that failed nobody waits for the user's word: it begins another.
    if (isTransactionSendConsentRequested) resolveTransactionSendConsent(true);
    else latest.current.run(true);
    return sending.current.promise;
  }, [isTransactionSendConsentRequested, resolveTransactionSendConsent]);

  return { isStarted, isBroadcasting, start: () => run(false), send, leave };
}
