import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  cryptoIdToNetworkAndContractAddress,
  type ExchangeQuote,
  exchangeThunks,
  selectExchangeSelectedSendAccount,
  selectTradingExchange,
  selectTradingTradeByOrderId,
  tradingExchangeActions,
} from '@velto-common/trading';
import { type TradingStackParamList, TradingStackRoutes } from '@velto-native/navigation';
import { useAcceptedRisk } from '@velto-native/tx-simulation';
import { useEffect, useState } from 'react';
import { useOpenPaidTrade } from '../review/useOpenPaidTrade';
import { useClearTradingStateOnUnmount } from '../transaction/useClearTradingState';
import { useComposeAfterReview } from '../transaction/useComposeAfterReview';
import { useComposeFailure } from '../transaction/useComposeTradingTransaction';
import { useExchangeIssue, useExchangeIssueAnalytics, useSwapObstacle } from './issues';
import { usePreviewConfirmation } from './usePreviewConfirmation';

/** The swap has been tried out: a danger that this has shown waits for the user's own word. */
function useSwapDangers({ orderId }: ExchangeQuote) {
  const { issue, isSimulationLoading: isTryingOut, isSimulation } = useExchangeIssue();
  const obstacle = useSwapObstacle();
  useExchangeIssueAnalytics({ issue, isSimulationLoading: isTryingOut, isSimulation });
  const { isRiskAccepted, setIsRiskAccepted } = useAcceptedRisk(
    issue ? `${orderId} ${issue.type}` : undefined,
  );
  const wouldFail = issue?.type === 'slippage-too-low';
  const isRiskOpen = issue?.severity === 'critical' && !isRiskAccepted;
  return {
    issue,
    obstacle,
    isTryingOut,
    isRiskAccepted,
    setIsRiskAccepted,
    canBeSigned: !isTryingOut && !obstacle && !wouldFail && !isRiskOpen,
  };
}

/** Another offer takes the place of one that has ended, or whose price may move by another limit. */
function useRenewOffer(quote: ExchangeQuote, confirm: (fresh: ExchangeQuote) => Promise<unknown>) {
  const dispatch = useDispatch();
  const [isRenewing, setIsRenewing] = useState(false);
  const renew = async (swapSlippage?: string) => {
    setIsRenewing(true);
    if (swapSlippage) dispatch(tradingExchangeActions.slippageChosen(swapSlippage));
    const fresh = await dispatch(exchangeThunks.renewOfferThunk(quote))
      .unwrap()
      .catch(() => undefined);
    if (fresh) await confirm(fresh);
    setIsRenewing(false);
  };
  // A limit that one swap needed would let the next one lose as much.
  useEffect(
    () => () => void dispatch(tradingExchangeActions.slippageChosen(undefined)),
    [dispatch],
  );
  return { isRenewing, renew };
}

function useOpenReview({ orderId, send }: ExchangeQuote) {
  const navigation = useNavigation<NativeStackNavigationProp<TradingStackParamList>>();
  const account = useSelector(selectExchangeSelectedSendAccount);
  return (flowType: 'swap' | 'sign-data') => {
    if (!account) return;
    const { contractAddress: tokenContract } = cryptoIdToNetworkAndContractAddress(send);
    navigation.navigate(TradingStackRoutes.TradingExchangeTransactionReview, {
      accountKey: account.key,
      tokenContract,
      orderId,
      flowType,
    });
  };
}

/** The order is made as the preview opens, and can be signed once nothing speaks against it. */
export function useExchangePreview(quote: ExchangeQuote) {
  const { orderId } = quote;
  const { confirm, compose, isConfirming, failure, openWaitingPage } = usePreviewConfirmation();
  const account = useSelector(selectExchangeSelectedSendAccount);
  const { formStep } = useSelector(selectTradingExchange);
  const composeFailure = useComposeFailure(orderId);
  const dangers = useSwapDangers(quote);
  const { isRenewing, renew } = useRenewOffer(quote, confirm);
  const openReview = useOpenReview(quote);
  useComposeAfterReview({ orderId, isDue: formStep === 'SEND_TRANSACTION', compose });
  useOpenPaidTrade(account?.key, orderId);
  useClearTradingStateOnUnmount();

  // A new offer whose order couldn't be made has nothing to sign.
  const isOrdered = useSelector(
    (state) => selectTradingTradeByOrderId(state, orderId) !== undefined,
  );
  const isBusy = isConfirming || isRenewing;
  return {
    account,
    dangers,
    failure,
    composeFailure,
    compose,
    retry: () => (failure?.type === 'expired' ? renew() : confirm()),
    renew,
    openWaitingPage: isOrdered ? undefined : openWaitingPage,
    canBeSigned: isOrdered && !isBusy && !failure && !composeFailure && dangers.canBeSigned,
    openReview,
  };
}
