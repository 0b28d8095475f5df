import {
  createNativeStackNavigator,
  type EarnStackParamList,
  EarnStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { EarnScreen } from './dashboard/EarnScreen';

const Stack = createNativeStackNavigator<EarnStackParamList>();

export const EarnStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={EarnStackRoutes.Earn}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={EarnStackRoutes.Earn}
      component={EarnScreen}
      options={{ title: EarnStackRoutes.Earn }}
    />
  </Stack.Navigator>
);
