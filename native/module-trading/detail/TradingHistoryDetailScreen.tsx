import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import {
  selectTradingAccountKeyByOrderId,
  selectTradingTradeByOrderId,
} from '@velto-common/trading';
import { VStack } from '@velto-native/atoms';
import {
  DynamicScreenHeader,
  Screen,
  type TradingStackParamList,
  type TradingStackRoutes,
} from '@velto-native/navigation';
import { Footer } from '../sheets/Footer';
import { useWatchTrade } from '../watching';
import { TradeNotHere } from './TradeNotHere';
import { TradingHistoryDetail } from './TradingHistoryDetail';
import {
  TradingHistoryDetailCompactHeader,
  TradingHistoryDetailHeader,
  tradingHistoryDetailEnteringTransition,
  tradingHistoryDetailLayoutTransition,
} from './TradingHistoryDetailHeader';

/** The service is asked only while somebody looks: another screen over this one ends the questions. */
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
  const isHere = useSelector((state) => selectTradingTradeByOrderId(state, orderId) !== undefined);
  // Another wallet was selected meanwhile, or the one that made the trade is forgotten.
  if (!isHere) return <TradeNotHere />;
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
        <Footer />
        <TradingHistoryDetailWatcher orderId={orderId} />
      </VStack>
    </Screen>
  );
}
