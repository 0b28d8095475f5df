import type { ViewStyle } from 'react-native';
import { type ColorScheme, type ColorToken, colorVariants } from './colors';
import {
  borderWidths,
  nativeSpacings,
  type RadiusToken,
  radii,
  type SpacingToken,
  type TypographyVariant,
  typographyStylesBase,
} from './scales';

export type TypographyStyle = {
  fontFamily: string;
  fontSize: number;
  lineHeight: number;
  letterSpacing: number;
};

export type ThemeUtils = {
  colors: Record<ColorToken, string>;
  spacings: Record<SpacingToken, number>;
  borders: {
    radii: Record<RadiusToken, number>;
    widths: Record<keyof typeof borderWidths, number>;
  };
  typography: Record<TypographyVariant, TypographyStyle>;
  boxShadows: Record<'small' | 'none', Pick<ViewStyle, 'boxShadow'>>;
};

// Hairlines part the surfaces; the shadow only lifts a card a little. On black it would not show.
const shadows: Record<ColorScheme, ThemeUtils['boxShadows']> = {
  standard: {
    small: { boxShadow: '0px 1px 2px 0px rgba(18, 32, 30, 0.04)' },
    none: { boxShadow: 'none' },
  },
  dark: { small: { boxShadow: 'none' }, none: { boxShadow: 'none' } },
};

export const prepareNativeTheme = ({
  colorVariant,
}: {
  colorVariant: ColorScheme;
}): ThemeUtils => ({
  colors: colorVariants[colorVariant],
  spacings: nativeSpacings,
  borders: { radii, widths: borderWidths },
  typography: typographyStylesBase,
  boxShadows: shadows[colorVariant],
});

function channels(color: string): [number, number, number] {
  const hex = color.replace('#', '');
  const full = hex.length < 6 ? [...hex].map((digit) => digit + digit).join('') : hex;
  const at = (start: number) => Number.parseInt(full.slice(start, start + 2), 16) / 255;
  return [at(0), at(2), at(4)];
}

/** Relative luminance as the web's accessibility guidelines define it: 0 is black, 1 is white. */
export function luminance(color: string): number {
  const [red, green, blue] = channels(color).map((value) =>
    value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4,
  ) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Whether white reads better on it than black. */
export const isDarkColor = (color: string): boolean => luminance(color) < 0.179;
