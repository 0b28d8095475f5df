import { CommonActions, useNavigation } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { AppTabsRoutes, EarnStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useAssetRoute } from './useAssetRoute';

/** Leaves nothing behind: the earn tab is where the user is now. */
export function useResetToEarn(): () => void {
  const navigation = useNavigation();
  return () =>
    navigation.dispatch(
      CommonActions.reset({
        index: 0,
        routes: [
          {
            name: RootStackRoutes.AppTabs,
            params: { screen: AppTabsRoutes.EarnStack, params: { screen: EarnStackRoutes.Earn } },
          },
        ],
      }),
    );
}

export function useNavigateToEarn(): () => void {
  const { analytics } = useServices(injectNativeAnalytics);
  const { networkSymbol } = useAssetRoute();
  const resetToEarn = useResetToEarn();
  return () => {
    analytics.report({
      type: events.navigateFlowEvent.name,
      payload: { action: 'navigate', type: 'earn', from: 'asset-detail', networkSymbol },
    });
    resetToEarn();
  };
}
