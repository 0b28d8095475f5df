/*
 * Guides the user through the device's part of signing or verifying. It looks in the navigation
 * state for the forms that lie beneath, takes their account key and turns it into a selector for
 * the device of that account. The guard screen comes first while that device isn't ready, and the
 * screen that asks to continue on the device is there throughout.
 */
import { useNavigationState } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectSelectedDevice } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { ContinueOnKorvelScreen } from '@velto-native/device';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import {
  createNativeStackNavigator,
  type RootStackParamList,
  RootStackRoutes,
  SignAndVerifyStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { useCallback } from 'react';
import { selectDeviceOfAccount } from './requests/messageCommands';

const Stack = createNativeStackNavigator();

type FormsParams = RootStackParamList[RootStackRoutes.SignAndVerify];

/** The device with the account of the forms below: another one that is connected can't sign for it. */
function useSelectOwnDevice() {
  // The same route may be on the stack more than once, so the last one counts: with forms for
  // account A and then for B, the key is that of B.
  const accountKey = useNavigationState((state) => {
    const forms = state.routes.filter(({ name }) => name === RootStackRoutes.SignAndVerify).at(-1);
    return (forms?.params as FormsParams | undefined)?.accountKey;
  });
  // Keeps its identity until the key changes, so the guard is not given a new selector at each
  // render.
  return useCallback(
    (state: RootState) => {
      // Without an account there is no owner to look for, and the selected device stands in.
      const account = selectAccountByKey(state, accountKey);
      return account ? selectDeviceOfAccount(state, account) : selectSelectedDevice(state);
    },
    [accountKey],
  );
}

/** Over the forms while the device works. */
export function SignAndVerifyStackNavigator() {
  // The hook and the guard screen get the same selector, so both look at the same device.
  const selectOwnDevice = useSelectOwnDevice();
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard(selectOwnDevice);
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible && (
        <Stack.Screen name={SignAndVerifyStackRoutes.DeviceConnectionGuard}>
          {() => <DeviceConnectionGuardScreen selectOwnDevice={selectOwnDevice} />}
        </Stack.Screen>
      )}
      <Stack.Screen
        name={SignAndVerifyStackRoutes.ContinueOnKorvel}
        component={ContinueOnKorvelScreen}
      />
    </Stack.Navigator>
  );
}
