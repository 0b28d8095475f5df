import type { IconName } from '@velto-native/icons';
import type { TranslationKey } from '@velto-native/intl';

/** Features that users are asked about once they have used them. */
export const FEEDBACK_FEATURE_CONFIGS = {
  'velto-sync': { titleKey: 'moduleSettings.advanced.experimentalFeatures.veltoSync.title' },
  slip24: { titleKey: 'moduleSettings.experimental.slip24.title' },
} as const satisfies Record<string, { titleKey: TranslationKey }>;

export type FeedbackFeature = keyof typeof FEEDBACK_FEATURE_CONFIGS;

export const EXPERIMENTAL_FEATURES = {
  slip24: {
    icon: 'signature',
    titleKey: 'moduleSettings.experimental.slip24.title',
    descriptionKey: 'moduleSettings.experimental.slip24.description',
  },
} as const satisfies Record<
  string,
  { icon: IconName; titleKey: TranslationKey; descriptionKey: TranslationKey }
>;
