/*
 * Wraps AccountsScreen in a native stack of its own, with the navigation options shared across the
 * app.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  type AccountsStackParamList,
  AccountsStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { AccountsScreen } from './AccountsScreen';

/**
 * Created once at module level; a new navigator on each render would be a different component type
 * and remount the screen.
 */
const Stack = createNativeStackNavigator<AccountsStackParamList>();

export const AccountsStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={AccountsStackRoutes.Accounts}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={AccountsStackRoutes.Accounts}
      component={AccountsScreen}
      options={{ title: AccountsStackRoutes.Accounts }}
    />
  </Stack.Navigator>
);
