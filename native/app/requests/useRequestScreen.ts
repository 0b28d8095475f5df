import { CommonActions, useNavigation, useNavigationState } from '@react-navigation/native';
import { useIsUserAtDevice } from '@velto-native/device-authorization';
import { navigationContainerRef, type RootStackRoutes } from '@velto-native/navigation';
import { useEffect } from 'react';

type Route = RootStackRoutes.ConnectPopup | RootStackRoutes.WalletConnectSessionPopup;
/** "left": the user has gone back from it, and it only has to come to its end. */
type Request = 'open' | 'left' | undefined;

/**
 * Shows the screen for what others want of the user, whatever else closes all screens meanwhile. It doesn't come while a
 * device is being answered.
 */
export function useRequestScreen(name: Route, request: Request): void {
  const navigation = useNavigation();
  const isShown = useNavigationState((state) => state?.routes.some((route) => route.name === name));
  const isUserAtDevice = useIsUserAtDevice();
  const isDue = request === 'open' && !isShown && !isUserAtDevice;
  useEffect(() => {
    if (isDue) navigation.navigate(name);
  }, [isDue, name, navigation]);

  const isOver = request === undefined;
  useEffect(() => {
    if (!isOver) return;
    // The answer of a call that has just ended may still want the screen.
    const timer = setTimeout(() => {
      const routes = navigationContainerRef.getRootState()?.routes ?? [];
      if (routes.at(-1)?.name === name) navigation.goBack();
      else if (routes.some((route) => route.name === name))
        navigation.dispatch((state) => {
          const others = state.routes.filter((route) => route.name !== name);
          return CommonActions.reset({ ...state, routes: others, index: others.length - 1 });
        });
    }, 0);
    return () => clearTimeout(timer);
  }, [isOver, name, navigation]);
}
