import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  type HomeStackParamList,
  HomeStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { HomeScreen } from './HomeScreen';

const Stack = createNativeStackNavigator<HomeStackParamList>();

export const HomeStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={HomeStackRoutes.Home}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={HomeStackRoutes.Home}
      component={HomeScreen}
      options={{ title: HomeStackRoutes.Home }}
    />
  </Stack.Navigator>
);
