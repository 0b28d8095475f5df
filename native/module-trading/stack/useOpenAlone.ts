import { CommonActions, useNavigation } from '@react-navigation/native';
import type { TradingStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';

/**
 * The screen takes the place of all others of the trade. It is the same stack afterwards: with a new one a browser's
 * back button would lead to what was signed already.
 */
export function useOpenAlone() {
  const navigation = useNavigation();
  return useCallback(
    (name: TradingStackRoutes, params: object) =>
      navigation.dispatch((state) =>
        CommonActions.reset({
          ...state,
          index: 0,
          routes: [{ name, params }],
        } as unknown as typeof state),
      ),
    [navigation],
  );
}
