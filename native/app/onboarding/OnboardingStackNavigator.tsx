/*
 * Sets out the onboarding screens as one native stack that starts at Welcome and gives them shared
 * screen options. Which screen follows which is not decided here: the order of the entries sets no
 * path, and moving on is left to navigation calls.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  type OnboardingStackParamList,
  OnboardingStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { AnalyticsConsentScreen } from './AnalyticsConsentScreen';
import { BiometricsScreen } from './BiometricsScreen';
import { TradingLocationScreen } from './TradingLocationScreen';
import { WelcomeScreen } from './WelcomeScreen';

/**
 * Made once at module level: a navigator created during render would be a new component each time
 * and remount its screens.
 */
export const OnboardingStack = createNativeStackNavigator<OnboardingStackParamList>();

export const OnboardingStackNavigator = () => (
  <OnboardingStack.Navigator
    initialRouteName={OnboardingStackRoutes.Welcome}
    screenOptions={stackNavigationOptionsConfig}
  >
    <OnboardingStack.Screen name={OnboardingStackRoutes.Welcome} component={WelcomeScreen} />
    <OnboardingStack.Screen
      name={OnboardingStackRoutes.AnalyticsConsent}
      component={AnalyticsConsentScreen}
    />
    <OnboardingStack.Screen name={OnboardingStackRoutes.Biometrics} component={BiometricsScreen} />
    <OnboardingStack.Screen
      name={OnboardingStackRoutes.TradingLocation}
      component={TradingLocationScreen}
    />
  </OnboardingStack.Navigator>
);
