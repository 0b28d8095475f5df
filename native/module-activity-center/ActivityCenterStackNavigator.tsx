/*
 * Gives the activity center a native stack with a single screen and the shared navigation options.
 */
import {
  type ActivityCenterStackParamList,
  ActivityCenterStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { ActivityCenterScreen } from './ActivityCenterScreen';

/**
 * Kept outside the component so that the navigator's identity survives renders.
 */
const Stack = createNativeStackNavigator<ActivityCenterStackParamList>();

export const ActivityCenterStackNavigator = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    <Stack.Screen
      name={ActivityCenterStackRoutes.ActivityCenter}
      component={ActivityCenterScreen}
    />
  </Stack.Navigator>
);
