/*
 * Maps each intent to the colours and the icon that express it. The values are theme token names,
 * not colours, so whoever uses them must resolve them or pass them to a prop that takes a token.
 * Both maps are Records over UiIntent, so a new intent won't compile until it has an entry in
 * each.
 */
import type { IconName } from '@velto-native/icons';
import type { ColorToken } from '@velto-native/theme';
import type { UiIntent } from './buttonColors';

type TintedColors = Record<'backgroundColor' | 'borderColor' | 'textColor', ColorToken>;

/** The colours of boxes, badges and marks that are tinted by what they say. */
export const intentToColorMap: Record<UiIntent, TintedColors> = {
  brand: {
    backgroundColor: 'elementFillBrandSofter',
    borderColor: 'elementBorderBrandSofter',
    textColor: 'contentBrand',
  },
  neutral: {
    backgroundColor: 'elementFillNeutralSofter',
    borderColor: 'elementBorderNeutralSofter',
    textColor: 'contentPrimary',
  },
  critical: {
    backgroundColor: 'elementFillCriticalSofter',
    borderColor: 'elementBorderCriticalSofter',
    textColor: 'contentCritical',
  },
  warning: {
    backgroundColor: 'elementFillWarningSofter',
    borderColor: 'elementBorderWarningSofter',
    textColor: 'contentWarning',
  },
  info: {
    backgroundColor: 'elementFillInfoSofter',
    borderColor: 'elementBorderInfoSofter',
    textColor: 'contentInfo',
  },
  accentViolet: {
    backgroundColor: 'elementFillAccentVioletSoft',
    borderColor: 'elementBorderAccentVioletSofter',
    textColor: 'elementFillAccentVioletBold',
  },
};

/**
 * The icons are not unique: neutral, info and accentViolet share one, so an intent can't be told
 * from its icon alone.
 */
export const intentToIconName: Record<UiIntent, IconName> = {
  brand: 'checkCircle',
  neutral: 'info',
  critical: 'warningCircle',
  warning: 'warning',
  info: 'info',
  accentViolet: 'info',
};
