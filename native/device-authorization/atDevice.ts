import { useNavigationState } from '@react-navigation/native';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  AuthorizeDeviceStackRoutes,
  DeviceSettingsStackRoutes,
  PassphraseStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { DeviceAuthorizationStep, selectDeviceAuthorizationStep } from './authorizationSlice';

/** Stacks in which the user answers a device or has it do something, but for the screens that are named here. */
const QUIET_SCREENS: Partial<Record<string, readonly string[]>> = {
  [RootStackRoutes.AuthorizeDeviceStack]: [
    AuthorizeDeviceStackRoutes.CoinEnablingInit,
    AuthorizeDeviceStackRoutes.ConnectAndUnlockDevice,
    AuthorizeDeviceStackRoutes.ConnectDeviceCrossroads,
    AuthorizeDeviceStackRoutes.DeviceConnectionGuard,
    AuthorizeDeviceStackRoutes.RemoveBluetoothDevice,
    AuthorizeDeviceStackRoutes.TurnOnAndUnlockDevice,
  ],
  [RootStackRoutes.PassphraseStack]: [PassphraseStackRoutes.DeviceConnectionGuard],
  [RootStackRoutes.DeviceSettingsStack]: [
    DeviceSettingsStackRoutes.DeviceSettings,
    DeviceSettingsStackRoutes.DeviceConnection,
    DeviceSettingsStackRoutes.DeviceBackupAndPassphrase,
    DeviceSettingsStackRoutes.DeviceAuthenticity,
    DeviceSettingsStackRoutes.DeviceFirmware,
  ],
};

type Routes = {
  index?: number;
  routes: readonly { name: string; params?: object; state?: Routes }[];
};
const getShownRoute = ({ routes, index = routes.length - 1 }: Routes) => routes[index];

function isBusyRoute(state: Routes | undefined): boolean {
  const stack = state && getShownRoute(state);
  const quietScreens = stack && QUIET_SCREENS[stack.name];
  if (!quietScreens) return false;
  const { params } = stack;
  // A stack that has not drawn yet has no state, only the screen that it will open.
  const screen = stack.state
    ? getShownRoute(stack.state)?.name
    : params && 'screen' in params && String(params.screen);
  return !screen || !quietScreens.includes(screen);
}

const selectIsPinRequested = (state: RootState): boolean =>
  selectDeviceAuthorizationStep(state) === DeviceAuthorizationStep.PinRequested;

/**
 * Whether the user is in the middle of something with a device. The wishes of other apps wait until then: they would lie
 * over a question that can be answered nowhere else, and want the same device.
 */
export function useIsUserAtDevice(): boolean {
  const isBusy = useNavigationState(isBusyRoute);
  // Settings take a PIN on whichever screen is shown.
  return useSelector(selectIsPinRequested) || isBusy;
}
