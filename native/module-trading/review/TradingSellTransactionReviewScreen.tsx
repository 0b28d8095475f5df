import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type TradingStackParamList, TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useSellAnalyticReportCallback } from '../reporting';
import { useSellFlow } from '../transaction/useSignAndSend';
import { TradingTransactionReview } from './TradingTransactionReview';

/** From the payment to the trade: nothing before it can be gone back to. */
export function useOpenTrade(orderId: string) {
  const navigation = useNavigation();
  return useCallback(
    () =>
      navigation.dispatch(
        CommonActions.reset({
          index: 0,
          routes: [{ name: TradingStackRoutes.TradingHistoryDetail, params: { orderId } }],
        }),
      ),
    [navigation, orderId],
  );
}

export function TradingSellTransactionReviewScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingSellTransactionReview>>();
  const flow = useSellFlow();
  const reportToAnalytics = useSellAnalyticReportCallback();
  const openTrade = useOpenTrade(params.orderId);
  return (
    <TradingTransactionReview
      {...params}
      {...flow}
      tradingType="sell"
      reportToAnalytics={reportToAnalytics as never}
      onSent={openTrade}
    />
  );
}
