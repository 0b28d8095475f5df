// What the app does of its own accord when a device comes or goes, whatever screen is open.
import { getKorvelConnect } from '@korvel/connect';
import { createListenerMiddleware } from '@reduxjs/toolkit';
import { deviceActions, selectIsKhpInProgress } from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import {
  AuthorizeDeviceStackRoutes,
  checkIsActiveRouteAnyOf,
  DeviceOnboardingStackRoutes,
  FirmwareUpdateStackRoutes,
  navigationContainerRef,
  RootStackRoutes,
} from '@velto-native/navigation';
import { DEVICE_CONNECTION_BLACKLISTED_ROUTES } from '../services/routes';

export const deviceConnectionMiddleware = createListenerMiddleware();
const startListening = deviceConnectionMiddleware.startListening.withTypes<
  RootState,
  AppDispatch
>();

/** They lead through the pairing themselves. */
const PAIRING_ROUTES: readonly string[] = [
  ...Object.values(DeviceOnboardingStackRoutes),
  FirmwareUpdateStackRoutes.FirmwareInstallation,
  AuthorizeDeviceStackRoutes.KhpConfirmation,
  AuthorizeDeviceStackRoutes.KhpCodeEntry,
];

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
    const isOthersTurn = checkIsActiveRouteAnyOf([
      ...DEVICE_CONNECTION_BLACKLISTED_ROUTES,
      ...PAIRING_ROUTES,
    ]);
    // A refusal needs no message: its user has just pressed the button.
    if (isLocked && isWanted && !isOthersTurn)
      requestPrioritizedDeviceAccess(() => getKorvelConnect().getFeatures({ device }));
  },
});

startListening({
  predicate: (_, state, before) => selectIsKhpInProgress(state) && !selectIsKhpInProgress(before),
  effect: () => {
    if (navigationContainerRef.isReady() && !checkIsActiveRouteAnyOf(PAIRING_ROUTES))
      navigationContainerRef.navigate(RootStackRoutes.AuthorizeDeviceStack, {
        screen: AuthorizeDeviceStackRoutes.KhpConfirmation,
      });
  },
});
