import { type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import {
  ReceiveAddressVerificationStackRoutes,
  type ReceiveStackParamList,
  type ReceiveStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { ReceiveAddressVerificationScreen } from './ReceiveAddressVerificationScreen';

const Stack = createNativeStackNavigator();

/** The device is asked only once it is there. */
export function ReceiveAddressVerificationStackNavigator() {
  const { params } =
    useRoute<RouteProp<ReceiveStackParamList, ReceiveStackRoutes.ReceiveAddressVerification>>();
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard();
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible ? (
        <Stack.Screen
          name={ReceiveAddressVerificationStackRoutes.DeviceConnectionGuard}
          component={DeviceConnectionGuardScreen}
        />
      ) : (
        <Stack.Screen
          name={ReceiveAddressVerificationStackRoutes.ContinueOnKorvel}
          component={ReceiveAddressVerificationScreen}
          initialParams={params}
        />
      )}
    </Stack.Navigator>
  );
}
