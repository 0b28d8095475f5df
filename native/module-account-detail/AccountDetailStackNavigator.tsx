import {
  type AccountDetailStackParamList,
  AccountDetailStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { AccountDetailScreen } from './AccountDetailScreen';
import { AccountSettingsScreen } from './settings/AccountSettingsScreen';

const Stack = createNativeStackNavigator<AccountDetailStackParamList>();

export const AccountDetailStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={AccountDetailStackRoutes.AccountDetail}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen name={AccountDetailStackRoutes.AccountDetail} component={AccountDetailScreen} />
    <Stack.Screen
      name={AccountDetailStackRoutes.AccountSettings}
      component={AccountSettingsScreen}
    />
  </Stack.Navigator>
);
