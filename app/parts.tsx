import type { AppParts } from '@velto-native/app';
import { HomeStackNavigator } from '@velto-native/module-home';
import { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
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

/** The screens of all modules under their routes, and what lies over them. */
export const parts: AppParts = {
  ...standInParts,
  tabs: { ...standInTabs, [AppTabsRoutes.HomeStack]: HomeStackNavigator },
  screens: [
    { name: RootStackRoutes.AuthorizeDeviceStack, component: AuthorizeDeviceStack },
    { name: RootStackRoutes.PassphraseStack, component: PassphraseStack },
  ],
};
