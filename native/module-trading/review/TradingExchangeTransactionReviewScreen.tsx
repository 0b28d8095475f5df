import { type RouteProp, useRoute } from '@react-navigation/native';
import type { TradingStackParamList, TradingStackRoutes } from '@velto-native/navigation';
import { useFollowApproval } from '../exchange/useFollowApproval';
import { useExchangeAnalyticReportCallback } from '../reporting';
import { type ExchangeFlowType, useExchangeFlow } from '../transaction/useExchangeFlow';
import { TradingTransactionReview } from './TradingTransactionReview';
import { useCompleteTrade } from './useOpenTrade';

export function TradingExchangeTransactionReviewScreen() {
  const { params } =
    useRoute<
      RouteProp<TradingStackParamList, TradingStackRoutes.TradingExchangeTransactionReview>
    >();
  const flowType = params.flowType as ExchangeFlowType;
  const { signDataAndConfirm, signAndSendTransaction, ...flow } = useExchangeFlow({ flowType });
  const reportToAnalytics = useExchangeAnalyticReportCallback();
  const completeTrade = useCompleteTrade('exchange', params.orderId);
  const followApproval = useFollowApproval(flowType);
  const isOfTrade = flowType === 'swap' || flowType === 'sign-data';
  return (
    <TradingTransactionReview
      {...params}
      {...flow}
      signAndSendTransaction={
        flowType === 'sign-data' ? signDataAndConfirm : signAndSendTransaction
      }
      tradingType="exchange"
      exchangeFlowType={flowType}
      reportToAnalytics={reportToAnalytics}
      onSent={isOfTrade ? completeTrade : followApproval}
    />
  );
}
