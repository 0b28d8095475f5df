import { selectSelectedDevice } from '@velto-common/device';
import {
  selectIsFwRevisionCheckOfflineError,
  useReportDeviceCompromised,
  useRetryFwAuthenticityChecks,
} from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import type { AppParts } from '@velto-native/app';
import {
  MessageSystemBannerRenderer,
  useIsMessageSystemBannerVisible,
} from '@velto-native/banners';
import { useBluetoothAdapter } from '@velto-native/bluetooth';
import {
  DeviceDangerBanner,
  useDetectDeviceError,
  useDeviceCompromisedNotification,
  useIsDeviceDangerBannerVisible,
  useRenderDeviceDangerBanner,
  useReportConnectionsToAnalytics,
} from '@velto-native/device';
import { useHandleDeviceAuthorization, useTellWrongPin } from '@velto-native/device-authorization';
import { HomeStackNavigator } from '@velto-native/module-home';
import { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useBlockchainConnectionManager } from '@velto-native/wallet-core';
import { onDemand } from './onDemand';
import { MissingScreen, standInParts, standInTabs } from './standInScreens';

const authorizeDevice = () => import('@velto-native/module-authorize-device');
const AuthorizeDeviceStackNavigator = onDemand(
  async () => (await authorizeDevice()).AuthorizeDeviceStackNavigator,
);
const AuthorizeDeviceStack = () => (
  <AuthorizeDeviceStackNavigator CoinEnablingInitScreen={MissingScreen} />
);
const PassphraseStack = onDemand(async () => (await authorizeDevice()).PassphraseStackNavigator);

function useGlobalHooks() {
  useBlockchainConnectionManager();
  useBluetoothAdapter();
  useDetectDeviceError();
  useReportConnectionsToAnalytics();
  useHandleDeviceAuthorization();
  useTellWrongPin();
  useReportDeviceCompromised({ device: useSelector(selectSelectedDevice) });
  useRenderDeviceDangerBanner();
  useDeviceCompromisedNotification();
  useRetryFwAuthenticityChecks();
}

/** The screens of all modules under their routes, and what lies over them. */
export const parts: AppParts = {
  ...standInParts,
  tabs: { ...standInTabs, [AppTabsRoutes.HomeStack]: HomeStackNavigator },
  screens: [
    { name: RootStackRoutes.AuthorizeDeviceStack, component: AuthorizeDeviceStack },
    { name: RootStackRoutes.PassphraseStack, component: PassphraseStack },
  ],
  useGlobalHooks,
  deviceDangerBanner: {
    useIsVisible: useIsDeviceDangerBannerVisible,
    Component: DeviceDangerBanner,
  },
  messageSystemBanner: {
    useIsVisible: useIsMessageSystemBannerVisible,
    Component: MessageSystemBannerRenderer,
  },
  useIsFwRevisionCheckOfflineError: () => useSelector(selectIsFwRevisionCheckOfflineError),
};
