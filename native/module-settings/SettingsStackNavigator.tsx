import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  type SettingsStackParamList,
  SettingsStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { SettingsNetworksScreen } from './networks/SettingsNetworksScreen';

const Stack = createNativeStackNavigator<SettingsStackParamList>();

export const SettingsStackNavigator = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    <Stack.Screen name={SettingsStackRoutes.SettingsNetworks} component={SettingsNetworksScreen} />
  </Stack.Navigator>
);
