import type { ColorToken } from '@velto-native/theme';

export const BUTTON_INTENTS = [
  'brand',
  'neutral',
  'info',
  'warning',
  'critical',
  'accentViolet',
] as const;
export const BUTTON_PRIORITIES = ['primary', 'secondary'] as const;
export const BUTTON_SIZES = ['small', 'medium', 'large'] as const;
export const TEXT_BUTTON_SIZES = ['large', 'small'] as const;

/** What a colour says: petrol is ours and "yes", red is danger, amber is "wait", blue explains. */
export type UiIntent = (typeof BUTTON_INTENTS)[number];
export type ButtonPriority = (typeof BUTTON_PRIORITIES)[number];
export type ButtonSize = (typeof BUTTON_SIZES)[number];
export type TextButtonSize = (typeof TEXT_BUTTON_SIZES)[number];

/** "inverse" is for buttons on a surface of the other scheme's brightness. */
type Half = 'normal' | 'inverse';
type ByIntent = Record<Half, Record<ButtonPriority, Record<UiIntent, ColorToken>>>;

export const backgroundColors: ByIntent = {
  normal: {
    primary: {
      brand: 'elementFillBrandBold',
      neutral: 'elementFillNeutralBold',
      info: 'contentInfo',
      warning: 'elementBorderWarningSofter',
      critical: 'elementFillCriticalBold',
      accentViolet: 'elementFillAccentVioletBold',
    },
    secondary: {
      brand: 'elementFillBrandSoft',
      neutral: 'elementFillNeutralSoft',
      info: 'elementFillInfoSofter',
      warning: 'elementFillWarningSofter',
      critical: 'elementFillCriticalSofter',
      accentViolet: 'elementFillAccentVioletSoft',
    },
  },
  inverse: {
    primary: {
      brand: 'elementFillBrandSoft',
      neutral: 'elementFillNeutralSofter',
      info: 'elementFillInfoSofter',
      warning: 'elementFillWarningSofter',
      critical: 'elementFillCriticalSofter',
      accentViolet: 'elementFillAccentVioletSoft',
    },
    secondary: {
      brand: 'elementFillNeutralBold',
      neutral: 'elementFillNeutralBold',
      info: 'elementFillNeutralBold',
      warning: 'elementFillNeutralBold',
      critical: 'elementFillNeutralBold',
      accentViolet: 'elementFillNeutralBold',
    },
  },
};

export const pressedBackgroundColors: ByIntent = {
  normal: {
    primary: {
      brand: 'contentBrandPressed',
      neutral: 'contentPrimary',
      info: 'contentInfo',
      warning: 'elementFillWarningSofter',
      critical: 'borderCritical',
      accentViolet: 'elementFillAccentVioletBold',
    },
    secondary: {
      brand: 'elementBorderBrandSofter',
      neutral: 'elementFillNeutralSoftPressed',
      info: 'elementBorderInfoSofter',
      warning: 'elementBorderWarningSofter',
      critical: 'elementFillCriticalSoft',
      accentViolet: 'elementBorderAccentVioletSofter',
    },
  },
  inverse: {
    primary: {
      brand: 'elementBorderBrandSofter',
      neutral: 'elementFillNeutralSoftPressed',
      info: 'elementBorderInfoSofter',
      warning: 'elementBorderWarningSofter',
      critical: 'elementFillCriticalSoft',
      accentViolet: 'elementBorderAccentVioletSofter',
    },
    secondary: {
      brand: 'contentPrimary',
      neutral: 'contentPrimary',
      info: 'contentPrimary',
      warning: 'contentPrimary',
      critical: 'contentPrimary',
      accentViolet: 'contentPrimary',
    },
  },
};

export const contentColors: ByIntent = {
  normal: {
    primary: {
      brand: 'contentButtonBrandPrimary',
      neutral: 'contentPrimaryInverse',
      info: 'contentPrimaryInverse',
      warning: 'contentNeutral',
      critical: 'contentPrimaryInverse',
      accentViolet: 'contentPrimaryInverse',
    },
    secondary: {
      brand: 'contentBrand',
      neutral: 'contentNeutral',
      info: 'contentInfo',
      warning: 'contentWarning',
      critical: 'contentCritical',
      accentViolet: 'elementFillAccentVioletBold',
    },
  },
  inverse: {
    primary: {
      brand: 'contentBrand',
      neutral: 'contentNeutral',
      info: 'contentInfo',
      warning: 'contentWarning',
      critical: 'contentCritical',
      accentViolet: 'elementFillAccentVioletBold',
    },
    secondary: {
      brand: 'contentPrimaryInverse',
      neutral: 'contentPrimaryInverse',
      info: 'contentPrimaryInverse',
      warning: 'contentPrimaryInverse',
      critical: 'contentPrimaryInverse',
      accentViolet: 'contentPrimaryInverse',
    },
  },
};

export const disabledBackgroundColors: Record<Half, Record<ButtonPriority, ColorToken>> = {
  normal: { primary: 'elementFillNeutralSoft', secondary: 'elementFillNeutralSofter' },
  inverse: { primary: 'elementFillNeutralBold', secondary: 'elementFillNeutralBold' },
};

export const disabledContentColors: Record<Half, ColorToken> = {
  normal: 'contentDisabled',
  inverse: 'contentDisabled',
};

type ButtonLook = {
  intent?: UiIntent;
  priority?: ButtonPriority;
  isDisabled?: boolean;
  isInverse?: boolean;
};

export function getButtonColors({
  intent = 'brand',
  priority = 'primary',
  isDisabled = false,
  isInverse = false,
}: ButtonLook): Record<'backgroundColor' | 'onPressColor' | 'contentColor', ColorToken> {
  const half = isInverse ? 'inverse' : 'normal';
  if (isDisabled) {
    // The same colour twice: a disabled button does not answer a touch.
    const backgroundColor = disabledBackgroundColors[half][priority];
    return {
      backgroundColor,
      onPressColor: backgroundColor,
      contentColor: disabledContentColors[half],
    };
  }
  return {
    backgroundColor: backgroundColors[half][priority][intent],
    onPressColor: pressedBackgroundColors[half][priority][intent],
    contentColor: contentColors[half][priority][intent],
  };
}
