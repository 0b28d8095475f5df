import { CommonActions, useNavigation } from '@react-navigation/native';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';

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
