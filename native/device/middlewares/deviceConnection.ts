// What the app does of its own accord when a device comes or goes, whatever screen is open.
import { getKorvelConnect } from '@korvel/connect';
import { CommonActions } from '@react-navigation/native';
import { createListenerMiddleware } from '@reduxjs/toolkit';
import {
  DEFAULT_FLAGSHIP_MODEL,
  deviceActions,
  selectDevices,
  selectIsKhpInProgress,
} from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import {
  AuthorizeDeviceStackRoutes,
  checkIsActiveRouteAnyOf,
  DeviceOnboardingStackRoutes,
  FirmwareUpdateStackRoutes,
  navigationContainerRef,
  type RootStackParamList,
  RootStackRoutes,
  WipeDeviceStackRoutes,
} from '@velto-native/navigation';
import { selectWasDeviceOnboardingCancelled } from '../deviceOnboardingSlice';
import { selectIsFirmwareInstallationRunning } from '../nativeFirmwareSlice';
import {
  DEVICE_CONNECTION_BLACKLISTED_ROUTES,
  DEVICE_DISCONNECTION_BLACKLISTED_ROUTES,
  UNLOCKING_ROUTES,
} from '../services/routes';
import { canDeviceBeSetUp } from '../services/selectors';

export const deviceConnectionMiddleware = createListenerMiddleware();
const startListening = deviceConnectionMiddleware.startListening.withTypes<
  RootState,
  AppDispatch
>();

const getRootState = () =>
  navigationContainerRef.isReady() ? navigationContainerRef.getRootState() : undefined;

function open<Stack extends keyof RootStackParamList>(
  stack: Stack,
  params: RootStackParamList[Stack],
): void {
  if (getRootState()?.routeNames.includes(stack))
    navigationContainerRef.dispatch(CommonActions.navigate(stack, params));
}

/** Other stacks have screens of the same names, so only the stack itself tells. */
function isSettingUp(): boolean {
  const { routes = [], index = 0 } = getRootState() ?? {};
  return routes[index]?.name === RootStackRoutes.DeviceOnboardingStack;
}

const isPairingElsewhere = (): boolean =>
  isSettingUp() ||
  checkIsActiveRouteAnyOf([
    FirmwareUpdateStackRoutes.FirmwareInstallation,
    AuthorizeDeviceStackRoutes.KhpConfirmation,
    AuthorizeDeviceStackRoutes.KhpCodeEntry,
  ]);

/** There the user has just chosen a device, or waits for one. */
const CONNECT_ROUTES: readonly string[] = [
  AuthorizeDeviceStackRoutes.ConnectAndUnlockDevice,
  AuthorizeDeviceStackRoutes.TurnOnAndUnlockDevice,
  AuthorizeDeviceStackRoutes.DeviceConnectionGuard,
];

// Nothing can be read from such a device before its user has unlocked it and let this phone in. Whoever
// plugs it in wants that; one that was only seen in the air must not begin to ask by itself.
startListening({
  actionCreator: deviceActions.connectUnacquiredDevice,
  effect: ({ payload: { device } }) => {
    const isLocked = device.status === 'khp-locked' || device.status === 'pin-locked';
    const isWanted =
      device.descriptor.apiType !== 'bluetooth' || checkIsActiveRouteAnyOf(CONNECT_ROUTES);
    // A device that was just wiped is a new one, and perhaps about to be given away.
    const isOthersTurn =
      isPairingElsewhere() ||
      checkIsActiveRouteAnyOf(DEVICE_CONNECTION_BLACKLISTED_ROUTES) ||
      checkIsActiveRouteAnyOf(Object.values(WipeDeviceStackRoutes));
    // A refusal needs no message: its user has just pressed the button.
    if (isLocked && isWanted && !isOthersTurn)
      requestPrioritizedDeviceAccess(() => getKorvelConnect().getFeatures({ device }));
  },
});

startListening({
  predicate: (_, state, before) => selectIsKhpInProgress(state) && !selectIsKhpInProgress(before),
  effect: () => {
    if (!isPairingElsewhere())
      open(RootStackRoutes.AuthorizeDeviceStack, {
        screen: AuthorizeDeviceStackRoutes.KhpConfirmation,
      });
  },
});

startListening({
  actionCreator: deviceActions.connectDevice,
  effect: async ({ payload: { device } }, { getState, condition }) => {
    if (!canDeviceBeSetUp(device)) return;
    // A new device asks for neither PIN nor passphrase: it is another one that waits there.
    const isOtherUnlocked = () => !checkIsActiveRouteAnyOf(UNLOCKING_ROUTES);
    if (!isOtherUnlocked()) await condition(isOtherUnlocked);
    const state = getState();
    const isWanted =
      selectDevices(state).some(({ path, connected }) => connected && path === device.path) &&
      !selectWasDeviceOnboardingCancelled(state) &&
      !selectIsFirmwareInstallationRunning(state);
    // A setup that is under way goes on by itself.
    const isOthersTurn =
      isSettingUp() || checkIsActiveRouteAnyOf(DEVICE_CONNECTION_BLACKLISTED_ROUTES);
    if (isWanted && !isOthersTurn)
      open(RootStackRoutes.DeviceOnboardingStack, {
        screen: DeviceOnboardingStackRoutes.UninitializedDeviceLanding,
        params: { deviceModel: device.features?.internal_model ?? DEFAULT_FLAGSHIP_MODEL },
      });
  },
});

startListening({
  actionCreator: deviceActions.deviceDisconnect,
  effect: ({ payload: { descriptor } }, { getState }) => {
    const isOthersTurn =
      selectIsFirmwareInstallationRunning(getState()) ||
      checkIsActiveRouteAnyOf(DEVICE_DISCONNECTION_BLACKLISTED_ROUTES);
    if (isSettingUp() && !isOthersTurn)
      open(RootStackRoutes.DeviceOnboardingStack, {
        screen: DeviceOnboardingStackRoutes.DeviceDisconnected,
        params: { wasDeviceConnectedViaBluetooth: descriptor?.apiType === 'bluetooth' },
      });
  },
});
