import {
  type AssetsStackParamList,
  AssetsStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { AssetDetailScreen } from './detail/AssetDetailScreen';
import { HiddenTokensScreen } from './hiddenTokens/HiddenTokensScreen';

const Stack = createNativeStackNavigator<AssetsStackParamList>();

export const AssetsStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={AssetsStackRoutes.AssetDetail}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen name={AssetsStackRoutes.AssetDetail} component={AssetDetailScreen} />
    <Stack.Screen name={AssetsStackRoutes.HiddenTokens} component={HiddenTokensScreen} />
  </Stack.Navigator>
);
