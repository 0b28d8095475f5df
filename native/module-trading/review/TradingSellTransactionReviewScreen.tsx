import { type RouteProp, useRoute } from '@react-navigation/native';
import type { TradingStackParamList, TradingStackRoutes } from '@velto-native/navigation';
import { useSellAnalyticReportCallback } from '../reporting';
import { useSellFlow } from '../transaction/useSignAndSend';
import { TradingTransactionReview } from './TradingTransactionReview';
import { useCompleteTrade } from './useOpenTrade';

export function TradingSellTransactionReviewScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingSellTransactionReview>>();
  const flow = useSellFlow();
  const reportToAnalytics = useSellAnalyticReportCallback();
  const completeTrade = useCompleteTrade('sell', params.orderId);
  return (
    <TradingTransactionReview
      {...params}
      {...flow}
      tradingType="sell"
      reportToAnalytics={reportToAnalytics}
      onSent={completeTrade}
    />
  );
}
