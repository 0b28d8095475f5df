import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootState } from '@velto-common/redux-utils';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import {
  createNativeStackNavigator,
  ReceiveAddressVerificationStackRoutes,
  type ReceiveStackParamList,
  type ReceiveStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { useCallback } from 'react';
import { ReceiveAddressVerificationScreen } from './ReceiveAddressVerificationScreen';
import { selectDeviceOfAccount } from './useReceiveAddressVerification';

const Stack = createNativeStackNavigator();

/** The device is asked only once it is there. */
export function ReceiveAddressVerificationStackNavigator() {
  const { params } =
    useRoute<RouteProp<ReceiveStackParamList, ReceiveStackRoutes.ReceiveAddressVerification>>();
  const { accountKey } = params;
  const selectOwnDevice = useCallback(
    (state: RootState) => selectDeviceOfAccount(state, accountKey),
    [accountKey],
  );
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard(selectOwnDevice);
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible ? (
        <Stack.Screen name={ReceiveAddressVerificationStackRoutes.DeviceConnectionGuard}>
          {() => <DeviceConnectionGuardScreen selectOwnDevice={selectOwnDevice} />}
        </Stack.Screen>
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
