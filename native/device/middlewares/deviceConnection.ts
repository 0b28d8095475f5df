// What the app does of its own accord when a device comes or goes, whatever screen is open.
import { createListenerMiddleware } from '@reduxjs/toolkit';
import {
  acquireDeviceThunk,
  deviceActions,
  selectDevices,
  selectIsKhpInProgress,
} from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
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

// Nothing can be read from such a device before its user has let this phone in.
startListening({
  actionCreator: deviceActions.connectUnacquiredDevice,
  effect: ({ payload: { device } }, { dispatch, getState }) => {
    const requestedDevice = selectDevices(getState()).find(({ path }) => path === device.path);
    const routes = [...DEVICE_CONNECTION_BLACKLISTED_ROUTES, ...PAIRING_ROUTES];
    if (requestedDevice?.status === 'khp-locked' && !checkIsActiveRouteAnyOf(routes))
      dispatch(acquireDeviceThunk({ requestedDevice }));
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
