import {
  AuthorizeDeviceStackRoutes,
  DeviceOnboardingStackRoutes,
  PassphraseStackRoutes,
  RootStackRoutes,
  SendStackRoutes,
} from '@velto-native/navigation';

/** Where a device that goes away leaves the user on the screen. */
export const DEVICE_DISCONNECTION_BLACKLISTED_ROUTES: readonly string[] = [
  RootStackRoutes.DeviceCompromisedModal,
  DeviceOnboardingStackRoutes.SuspiciousDevice,
];

/** Where a device that comes does. */
export const DEVICE_CONNECTION_BLACKLISTED_ROUTES: readonly string[] = [
  ...DEVICE_DISCONNECTION_BLACKLISTED_ROUTES,
  ...Object.values(SendStackRoutes),
  RootStackRoutes.SendStack,
];

/** Where a device waits for a PIN or a passphrase, which may be typed nowhere else. */
export const UNLOCKING_ROUTES: readonly string[] = [
  AuthorizeDeviceStackRoutes.PinMatrix,
  ...Object.values(PassphraseStackRoutes).filter(
    (name) => name !== PassphraseStackRoutes.DeviceConnectionGuard,
  ),
];
