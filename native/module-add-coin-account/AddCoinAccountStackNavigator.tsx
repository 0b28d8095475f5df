import {
  type AddCoinAccountStackParamList,
  AddCoinAccountStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { AddCoinAccountScreen } from './AddCoinAccountScreen';
import { AddCoinDiscoveryFinishedScreen } from './AddCoinDiscoveryFinishedScreen';
import { AddCoinDiscoveryRunningScreen } from './AddCoinDiscoveryRunningScreen';
import { SelectAccountTypeScreen } from './SelectAccountTypeScreen';

const Stack = createNativeStackNavigator<AddCoinAccountStackParamList>();

export const AddCoinAccountStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={AddCoinAccountStackRoutes.AddCoinAccount}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={AddCoinAccountStackRoutes.AddCoinAccount}
      component={AddCoinAccountScreen}
      options={{ title: AddCoinAccountStackRoutes.AddCoinAccount }}
    />
    <Stack.Screen
      name={AddCoinAccountStackRoutes.SelectAccountType}
      component={SelectAccountTypeScreen}
      options={{ title: AddCoinAccountStackRoutes.SelectAccountType }}
    />
    <Stack.Screen
      name={AddCoinAccountStackRoutes.AddCoinDiscoveryRunning}
      component={AddCoinDiscoveryRunningScreen}
      options={{ title: AddCoinAccountStackRoutes.AddCoinDiscoveryRunning }}
    />
    <Stack.Screen
      name={AddCoinAccountStackRoutes.AddCoinDiscoveryFinished}
      component={AddCoinDiscoveryFinishedScreen}
      options={{ title: AddCoinAccountStackRoutes.AddCoinDiscoveryFinished }}
    />
  </Stack.Navigator>
);
