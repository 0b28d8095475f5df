import type { TranslationKey } from '@velto-native/intl';

export const timeSwitchItems = [
  { key: '1d', valueBackInHours: 24, translationId: 'graph.timeSwitch.day' },
  { key: '1w', valueBackInHours: 168, translationId: 'graph.timeSwitch.week' },
  { key: '1m', valueBackInHours: 720, translationId: 'graph.timeSwitch.month' },
  { key: '6m', valueBackInHours: 4320, translationId: 'graph.timeSwitch.sixMonths' },
  { key: '1y', valueBackInHours: 8760, translationId: 'graph.timeSwitch.year' },
  { key: 'all', valueBackInHours: null, translationId: 'graph.timeSwitch.all' },
] as const satisfies {
  key: string;
  /** Null reaches back to the first movement. */
  valueBackInHours: number | null;
  translationId: TranslationKey;
}[];
