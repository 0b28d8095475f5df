import type { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
import type { ComponentType } from 'react';

type Banner = {
  useIsVisible: () => boolean;
  /** Shows itself only when it is visible. */
  Component: ComponentType<{ topSafeAreaInset: number }>;
};

export type RootScreen = {
  name: Exclude<RootStackRoutes, RootStackRoutes.OnboardingStack | RootStackRoutes.AppTabs>;
  component: ComponentType;
  /** A modal comes from below and lies over the screen it was opened from. */
  isModal?: boolean;
};

/** What other rooms bring to the root of the app; the composition root hands it in. */
export type AppParts = {
  tabs: Record<AppTabsRoutes, ComponentType>;
  screens: readonly RootScreen[];
  /** Runs on every screen, as soon as the app can navigate. */
  useGlobalHooks: () => void;
  deviceDangerBanner: Banner;
  messageSystemBanner: Banner;
  /** The lock over everything else. */
  BiometricsModalRenderer: ComponentType;
  useBiometricsSettings: () => { toggleBiometricsOption: () => Promise<unknown> };
  /** The firmware could not be checked because the phone is offline. */
  useIsFwRevisionCheckOfflineError: () => boolean;
};
