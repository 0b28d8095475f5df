import {
  DeviceOnboardingStackRoutes,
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
