import { atom } from 'jotai';

/** What is reported once the device is set up. */
type OnboardingAnalytics = {
  startTimestamp?: number;
  firmware?: 'installed' | 'updated' | 'skipped';
  seed?: 'created' | 'recovered';
  seedType?: string;
  recoveryStepBack?: boolean;
};

export const onboardingAnalyticsAtom = atom<OnboardingAnalytics>({});

export const updateOnboardingAnalyticsAtom = atom(
  null,
  (get, set, changes: Partial<OnboardingAnalytics>) =>
    set(onboardingAnalyticsAtom, { ...get(onboardingAnalyticsAtom), ...changes }),
);

export const resetOnboardingAnalyticsAtom = atom(null, (_, set) =>
  set(onboardingAnalyticsAtom, { startTimestamp: Date.now() }),
);
