import type { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
import type { ComponentType } from 'react';

type RootScreen = {
  name: Exclude<RootStackRoutes, RootStackRoutes.OnboardingStack | RootStackRoutes.AppTabs>;
  component: ComponentType;
  /** A modal comes from below and lies over the screen it was opened from. */
  isModal?: boolean;
};

/** What other rooms bring to the root of the app; the composition root hands it in. */
export type AppParts = {
  tabs: Record<AppTabsRoutes, ComponentType>;
  screens: readonly RootScreen[];
  /** What may come up whatever screen is shown. */
  Notices: ComponentType;
};
