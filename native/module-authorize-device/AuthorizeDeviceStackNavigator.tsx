import {
  type AuthorizeDeviceStackParamList,
  AuthorizeDeviceStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import type { ComponentType } from 'react';
import { ConnectAndUnlockDeviceScreen } from './connect/ConnectAndUnlockDeviceScreen';
import { ConnectDeviceCrossroadsScreen } from './connect/ConnectDeviceCrossroadsScreen';
import { DeviceConnectionGuardScreen } from './connect/DeviceConnectionGuardScreen';
import { RemoveBluetoothDeviceScreen } from './connect/RemoveBluetoothDeviceScreen';
import { TurnOnAndUnlockDeviceScreen } from './connect/TurnOnAndUnlockDeviceScreen';
import { KhpCodeEntryScreen, KhpConfirmationScreen } from './khp/screens';
import {
  ContinueOnKorvelScreen,
  PassphraseConfirmOnKorvelScreen,
  PassphraseEnterOnKorvelScreen,
  PassphraseFormScreen,
} from './passphrase/authorizeScreens';
import { PinScreen } from './pin/PinScreen';

const Stack = createNativeStackNavigator<AuthorizeDeviceStackParamList>();
const Routes = AuthorizeDeviceStackRoutes;

type Props = {
  /** Another module's: the first choice of networks. */
  CoinEnablingInitScreen: ComponentType;
};

/** All that a device needs of its user before work can go on, above whatever the user is doing. */
export const AuthorizeDeviceStackNavigator = ({ CoinEnablingInitScreen }: Props) => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    <Stack.Screen name={Routes.ConnectDeviceCrossroads} component={ConnectDeviceCrossroadsScreen} />
    <Stack.Screen name={Routes.ConnectAndUnlockDevice} component={ConnectAndUnlockDeviceScreen} />
    <Stack.Screen name={Routes.TurnOnAndUnlockDevice} component={TurnOnAndUnlockDeviceScreen} />
    <Stack.Screen name={Routes.RemoveBluetoothDevice} component={RemoveBluetoothDeviceScreen} />
    <Stack.Screen name={Routes.DeviceConnectionGuard} component={DeviceConnectionGuardScreen} />
    <Stack.Screen name={Routes.PinMatrix} component={PinScreen} />
    <Stack.Screen name={Routes.PassphraseForm} component={PassphraseFormScreen} />
    <Stack.Screen name={Routes.PassphraseEnterOnKorvel} component={PassphraseEnterOnKorvelScreen} />
    <Stack.Screen
      name={Routes.PassphraseConfirmOnKorvel}
      component={PassphraseConfirmOnKorvelScreen}
    />
    <Stack.Screen name={Routes.ContinueOnKorvel} component={ContinueOnKorvelScreen} />
    <Stack.Screen name={Routes.KhpConfirmation} component={KhpConfirmationScreen} />
    <Stack.Screen name={Routes.KhpCodeEntry} component={KhpCodeEntryScreen} />
    <Stack.Screen name={Routes.CoinEnablingInit} component={CoinEnablingInitScreen} />
  </Stack.Navigator>
);
