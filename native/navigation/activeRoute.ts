import { createNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import type { RootStackParamList } from './params';
import {
  AppTabsRoutes,
  DeviceOnboardingStackRoutes,
  HomeStackRoutes,
  RootStackRoutes,
} from './routes';

/** The root navigator fills it, so that code outside of a screen can ask and navigate. */
export const navigationContainerRef = createNavigationContainerRef<RootStackParamList>();

type RouteTree = {
  index?: number;
  routes: readonly { name: string; params?: object; state?: RouteTree }[];
};

/** The name of the deepest focused route. */
export function getActiveRouteName(
  state: NavigationState | RouteTree | undefined,
): string | undefined {
  const route = state?.routes[state.index ?? -1];
  if (!route) return undefined;
  if (route.state) return getActiveRouteName(route.state as RouteTree);
  // A nested navigator that has not drawn yet has no state, only the screen it will open.
  const { params } = route;
  return params && 'screen' in params ? (params.screen as string) : route.name;
}

export const checkIsRouteAnyOf = (names: readonly string[], name: string | undefined): boolean =>
  name !== undefined && names.includes(name);

export const checkIsActiveRouteAnyOf = (names: readonly string[]): boolean =>
  navigationContainerRef.isReady() &&
  checkIsRouteAnyOf(names, getActiveRouteName(navigationContainerRef.getRootState()));

export const checkIsDeviceOnboardingFocused = (): boolean =>
  checkIsActiveRouteAnyOf([
    RootStackRoutes.DeviceOnboardingStack,
    ...Object.values(DeviceOnboardingStackRoutes),
  ]);

export const checkIsHomeStackFocused = (): boolean =>
  checkIsActiveRouteAnyOf([HomeStackRoutes.Home, AppTabsRoutes.HomeStack]);
