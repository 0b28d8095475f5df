/*
 * Gives screens one callback that marks onboarding as finished, starts the initialisation put off
 * until then, reports the completion and swaps the navigation state for the app's home tab.
 */
import { useNavigation } from '@react-navigation/native';
import { selectHasUserAllowedTracking } from '@velto-common/analytics';
import { setIsOnboardingFinished } from '@velto-common/app-settings';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { HomeStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { postOnboardingInitThunk } from '../startUp';

/** The one way from onboarding into the app, and there is none back. */
export function useExitOnboardingFlow(): () => void {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const analyticsPermission = useSelector(selectHasUserAllowedTracking);
  return useCallback(() => {
    // The flag is set before the thunk starts, so the thunk already finds onboarding finished. Its
    // result isn't awaited: the user moves on at once.
    dispatch(setIsOnboardingFinished());
    dispatch(postOnboardingInitThunk());
    analytics.report({
      type: events.onboardingCompletedEvent.name,
      payload: { analyticsPermission },
    });
    // A navigate would leave the onboarding screens underneath; the reset drops them.
    navigation.reset({
      index: 0,
      routes: [{ name: RootStackRoutes.AppTabs, params: { screen: HomeStackRoutes.Home } }],
    });
  }, [dispatch, navigation, analytics, analyticsPermission]);
}
