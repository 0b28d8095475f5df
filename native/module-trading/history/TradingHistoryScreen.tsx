import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { useCallback, useEffect } from 'react';
import { refreshTrades } from '../watching';
import { TradingHistory } from './TradingHistory';
import { TradingHistoryExportButton } from './TradingHistoryExportButton';

export function TradingHistoryScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<TradingStackParamList>>();
  const openDetail = useCallback(
    (orderId: string) => navigation.navigate(TradingStackRoutes.TradingHistoryDetail, { orderId }),
    [navigation],
  );
  useEffect(refreshTrades, []);
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={
        <ScreenHeader
          title={<Translation id="moduleTrading.tradeHistory.list.title" />}
          closeActionType="back"
          rightIcon={<TradingHistoryExportButton />}
        />
      }
    >
      <TradingHistory onOpenTradeDetail={openDetail} />
    </Screen>
  );
}
