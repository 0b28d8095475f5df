import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { useSelector } from '@velto-common/redux-utils';
import {
  type RootStackParamList,
  RootStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { NavigatorLayoutWithGlobalHooks } from '../globalHooks';
import { OnboardingStackNavigator } from '../onboarding/OnboardingStackNavigator';
import { usePart } from '../partsContext';
import { AppTabsNavigator } from './AppTabsNavigator';

const Stack = createNativeStackNavigator<RootStackParamList>();

// An iPhone draws what it calls a modal in a window of its own, above the lock, alerts and sheets.
const MODAL_OPTIONS = { animation: 'slide_from_bottom' } as const;

export function RootNavigator() {
  const isOnboardingFinished = useSelector(selectIsOnboardingFinished);
  const screens = usePart('screens');
  return (
    <Stack.Navigator
      screenOptions={stackNavigationOptionsConfig}
      layout={({ children }) => (
        <NavigatorLayoutWithGlobalHooks>{children}</NavigatorLayoutWithGlobalHooks>
      )}
    >
      {/* Once it is finished it is no route any more, so that no way back leads there. */}
      {!isOnboardingFinished && (
        <Stack.Screen name={RootStackRoutes.OnboardingStack} component={OnboardingStackNavigator} />
      )}
      <Stack.Screen name={RootStackRoutes.AppTabs} component={AppTabsNavigator} />
      {screens.map(({ name, component, isModal }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={isModal ? MODAL_OPTIONS : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
