import {
  CommonActions,
  type NavigationState,
  type PartialRoute,
  type Route,
  StackActions,
  useFocusEffect,
  useNavigation,
  useNavigationState,
  useRoute,
} from '@react-navigation/native';
import { useCallback, useMemo, useRef, useSyncExternalStore } from 'react';
import { checkIsRouteAnyOf, getActiveRouteName } from './activeRoute';
import type { TransactionDetailStackParamList } from './params';
import {
  AppTabsRoutes,
  HomeStackRoutes,
  RootStackRoutes,
  TransactionDetailStackRoutes,
} from './routes';

/** Leaves a flow for the screen that it was started from. */
export function useNavigateToInitialScreen(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if ((navigation.getState()?.routes.length ?? 0) > 1)
      navigation.dispatch(StackActions.popToTop());
    if (navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
}

type Routes = NavigationState['routes'];
type FollowingRoutes = readonly (Routes[number] | PartialRoute<Route<string>>)[];

/**
 * Closes the flow that the calling screen belongs to, and nothing that the user has opened above it since: whoever waited
 * for a slow server may be reading something else by now. `follow` gets the routes below the flow, and answers those that
 * are to lie there from now on.
 */
export function useCloseFlow(): (follow?: (below: Routes) => FollowingRoutes) => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  // The navigator around a flow may not know which screens are in it. While the user sees one, the flow is on top.
  const flow = useRef<string>(undefined);
  useFocusEffect(
    useCallback(() => {
      const state = (navigation.getParent() ?? navigation).getState();
      flow.current = state?.routes[state.index]?.key;
    }, [navigation]),
  );
  return useCallback(
    (follow = (below) => below) => {
      const outer = navigation.getParent() ?? navigation;
      const state = outer.getState();
      const place = state?.routes.findIndex((one) => one.key === key || one.key === flow.current);
      if (!state || place === undefined || place < 0) return;
      const routes = [...follow(state.routes.slice(0, place)), ...state.routes.slice(place + 1)];
      const next = { ...state, routes, index: routes.length - 1 } as NavigationState;
      outer.dispatch({ ...CommonActions.reset(next), target: state.key });
    },
    [navigation, key],
  );
}

/** Leaves all flows for the home screen. */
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

type TransactionDetailParams =
  TransactionDetailStackParamList[TransactionDetailStackRoutes.TransactionDetail];

export function useNavigateToTransactionDetail(): (params: TransactionDetailParams) => void {
  const navigation = useNavigation();
  return useCallback(
    (params) =>
      navigation.navigate(RootStackRoutes.TransactionDetailStack, {
        screen: TransactionDetailStackRoutes.TransactionDetail,
        params,
      }),
    [navigation],
  );
}

export const useLastRouteName = (): string | undefined =>
  useNavigationState((state) => state?.routes.at(-1)?.name);

/** Whether the navigator stood on one of the routes when the calling component was first drawn. */
export function useNavigationRouteMatch(names: readonly string[]): boolean {
  const navigation = useNavigation();
  return useMemo(
    () => checkIsRouteAnyOf(names, getActiveRouteName(navigation.getState())),
    [names, navigation],
  );
}

/** Whether a request from outside waits under the stack that the screen is in. */
export function useIsConnectPopupOpened(): boolean {
  const navigation = useNavigation();
  const navigator = navigation.getParent() ?? navigation;
  const follow = useCallback(
    (onChange: () => void) => navigator.addListener('state', onChange),
    [navigator],
  );
  const isOpened = () =>
    navigator.getState()?.routes.some(({ name }) => name === RootStackRoutes.ConnectPopup) ?? false;
  return useSyncExternalStore(follow, isOpened);
}
