import type { IconName } from '@velto-native/icons';
import type { TranslationKey } from '@velto-native/intl';
import {
  AccountsStackRoutes,
  type AppTabsParamList,
  AppTabsRoutes,
} from '@velto-native/navigation';

type TabOption<Route extends AppTabsRoutes = AppTabsRoutes> = {
  routeName: Route;
  iconName: IconName;
  focusedIconName: IconName;
  params?: AppTabsParamList[Route];
};
type TabOptions = Partial<Record<AppTabsRoutes, TabOption>>;

export const enhanceTabOption = <Route extends AppTabsRoutes>(
  option: TabOption<Route>,
): TabOptions => ({ [option.routeName]: option });

/** The order of the keys is the order of the tabs. */
export const rootTabsOptionsWithoutEarn: TabOptions = {
  ...enhanceTabOption({
    routeName: AppTabsRoutes.HomeStack,
    iconName: 'house',
    focusedIconName: 'houseFilled',
  }),
  ...enhanceTabOption({
    routeName: AppTabsRoutes.AccountsStack,
    iconName: 'discover',
    focusedIconName: 'discoverFilled',
    params: { screen: AccountsStackRoutes.Accounts },
  }),
  ...enhanceTabOption({
    routeName: AppTabsRoutes.Trading,
    iconName: 'repeat',
    focusedIconName: 'repeat',
  }),
  ...enhanceTabOption({
    routeName: AppTabsRoutes.Settings,
    iconName: 'gear',
    focusedIconName: 'gearFilled',
  }),
};

export const rootTabsOptions: TabOptions = {
  ...rootTabsOptionsWithoutEarn,
  ...enhanceTabOption({
    routeName: AppTabsRoutes.EarnStack,
    iconName: 'piggyBank',
    focusedIconName: 'piggyBankFilled',
  }),
};

export const tabLabels: Record<AppTabsRoutes, TranslationKey> = {
  [AppTabsRoutes.HomeStack]: 'appShell.tabs.home',
  [AppTabsRoutes.AccountsStack]: 'appShell.tabs.accounts',
  [AppTabsRoutes.Trading]: 'appShell.tabs.trading',
  [AppTabsRoutes.Settings]: 'appShell.tabs.settings',
  [AppTabsRoutes.EarnStack]: 'appShell.tabs.earn',
};
