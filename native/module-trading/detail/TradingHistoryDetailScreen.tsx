import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import { selectTradingAccountKeyByOrderId } from '@velto-common/trading';
import { VStack } from '@velto-native/atoms';
import {
  DynamicScreenHeader,
  Screen,
  type TradingStackParamList,
  type TradingStackRoutes,
} from '@velto-native/navigation';
import { useWatchTrade } from '../watching';
import { TradingHistoryDetail } from './TradingHistoryDetail';
import {
  TradingHistoryDetailCompactHeader,
  TradingHistoryDetailHeader,
  tradingHistoryDetailEnteringTransition,
  tradingHistoryDetailLayoutTransition,
} from './TradingHistoryDetailHeader';

/** Asks only while somebody looks: another screen over this one ends the questions. */
export function TradingHistoryDetailWatcher({ orderId }: { orderId: string }) {
  const isFocused = useIsFocused();
  const accountKey = useSelector((state) => selectTradingAccountKeyByOrderId(state, orderId));
  useWatchTrade({
    accountKey,
    orderId,
    isInProgress: true,
    isEnabled: isFocused,
    shouldReportAnalytics: false,
  });
  return null;
}

export function TradingHistoryDetailScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingHistoryDetail>>();
  const { orderId } = params;
  return (
    <Screen
      testID="@trading-history/detail"
      header={
        <DynamicScreenHeader
          compactContent={<TradingHistoryDetailCompactHeader orderId={orderId} />}
          expandedContent={<TradingHistoryDetailHeader orderId={orderId} />}
          scrollThreshold={0.65}
          closeActionType="back"
          contentEnteringAnimation={tradingHistoryDetailEnteringTransition}
          contentLayoutAnimation={tradingHistoryDetailLayoutTransition}
        />
      }
    >
      <VStack spacing="sp24">
        <TradingHistoryDetail orderId={orderId} />
        <TradingHistoryDetailWatcher orderId={orderId} />
      </VStack>
    </Screen>
  );
}
