import { ContinueOnKorvelScreen } from '@velto-native/device';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import {
  createNativeStackNavigator,
  SignAndVerifyStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';

const Stack = createNativeStackNavigator();

/** Over the forms while the device works. */
export function SignAndVerifyStackNavigator() {
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard();
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible && (
        <Stack.Screen
          name={SignAndVerifyStackRoutes.DeviceConnectionGuard}
          component={DeviceConnectionGuardScreen}
        />
      )}
      <Stack.Screen
        name={SignAndVerifyStackRoutes.ContinueOnKorvel}
        component={ContinueOnKorvelScreen}
      />
    </Stack.Navigator>
  );
}
