/*
 * Gives a stable function that opens a settings screen by its route, through the root navigator.
 */
import { useNavigation } from '@react-navigation/native';
import { RootStackRoutes, type SettingsStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';

/**
 * The function passes no params, so the route left out here can't be opened with it.
 */
type RouteWithoutParams = Exclude<SettingsStackRoutes, SettingsStackRoutes.SettingsNetworkBackends>;

/** Opens a settings screen from anywhere in the app. */
export function useSettingsNavigateTo(): (route: RouteWithoutParams) => void {
  const navigation = useNavigation();
  return useCallback(
    (screen) => navigation.navigate(RootStackRoutes.SettingsScreenStack, { screen }),
    [navigation],
  );
}
