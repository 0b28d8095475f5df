import { useNavigation } from '@react-navigation/native';
import { setIsOnboardingFinished } from '@velto-common/app-settings';
import { useDispatch } from '@velto-common/redux-utils';
import { HomeStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { postOnboardingInitThunk } from '../startUp';

/** The one way from onboarding into the app, and there is none back. */
export function useExitOnboardingFlow(): () => void {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  return useCallback(() => {
    dispatch(setIsOnboardingFinished());
    dispatch(postOnboardingInitThunk());
    navigation.reset({
      index: 0,
      routes: [{ name: RootStackRoutes.AppTabs, params: { screen: HomeStackRoutes.Home } }],
    });
  }, [dispatch, navigation]);
}
