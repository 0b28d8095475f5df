import { StackActions, useNavigation } from '@react-navigation/native';
import { AppTabsRoutes, HomeStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';

export function useNavigateHome(): () => void {
  const navigation = useNavigation();
  return useCallback(
    () =>
      navigation.dispatch(
        StackActions.popTo(RootStackRoutes.AppTabs, {
          screen: AppTabsRoutes.HomeStack,
          params: { screen: HomeStackRoutes.Home },
        }),
      ),
    [navigation],
  );
}
