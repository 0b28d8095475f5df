import {
  createNativeStackNavigator,
  type StellarManageTokenStackParamList,
  StellarManageTokenStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { ActivationFeeScreen } from './ActivationFeeScreen';
import { DeactivationFeeScreen } from './DeactivationFeeScreen';
import { ManualTokenInputScreen } from './ManualTokenInputScreen';

const Stack = createNativeStackNavigator<StellarManageTokenStackParamList>();

export const StellarManageTokenStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={StellarManageTokenStackRoutes.ManualTokenInput}
    screenOptions={stackNavigationOptionsConfig}
  >
    <Stack.Screen
      name={StellarManageTokenStackRoutes.ManualTokenInput}
      component={ManualTokenInputScreen}
    />
    <Stack.Screen
      name={StellarManageTokenStackRoutes.ActivationFee}
      component={ActivationFeeScreen}
    />
    <Stack.Screen
      name={StellarManageTokenStackRoutes.DeactivationFee}
      component={DeactivationFeeScreen}
    />
  </Stack.Navigator>
);
