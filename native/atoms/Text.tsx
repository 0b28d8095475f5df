import {
  type ColorToken,
  prepareNativeStyle,
  type TypographyVariant,
  useNativeStyles,
  useTextScale,
} from '@velto-native/theme';
import { createContext, type Ref, useContext } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  PixelRatio,
  Platform,
  type TextStyle,
  useWindowDimensions,
} from 'react-native';

/** For texts of one line that have to fit a field of fixed size. */
export const TEXT_MAX_FONT_MULTIPLIER = 1.5;

/** How much taller a row of fixed height has to be for the reader's text size. */
export const ACCESSIBILITY_FONTSIZE_MULTIPLIER = Math.max(1, PixelRatio.getFontScale());

/** What is large already need not grow as much: a balance has to stay on one line. */
const mostGrowth: Partial<Record<TypographyVariant, number>> = {
  'headline-lg': 1.25,
  'headline-md': 1.5,
};

const HEADLINES = ['headline-lg', 'headline-md', 'headline-sm', 'body-md-strong'] as const;
type Headline = (typeof HEADLINES)[number];

/** Of a figure, as a part of the letters' size. */
export const FIGURE_WIDTH = 0.66;
const SCREEN_MARGINS = 32;

type Fitting = { variant: Headline; maxFontSizeMultiplier: number };

export function fitHeadline(
  length: number,
  width: number,
  typography: Record<Headline, { fontSize: number }>,
  largest: Headline = 'headline-lg',
): Fitting {
  const growthOf = (variant: Headline) =>
    Math.min(
      mostGrowth[variant] ?? Number.POSITIVE_INFINITY,
      width / (length * FIGURE_WIDTH * typography[variant].fontSize),
    );
  const variant =
    HEADLINES.slice(HEADLINES.indexOf(largest)).find((one) => growthOf(one) >= 1) ??
    'body-md-strong';
  return { variant, maxFontSizeMultiplier: Math.max(1, growthOf(variant)) };
}

/**
 * The largest headline in which a line of so many figures fits the screen, and how much the reader's text
 * size may enlarge it. Browsers can't shrink a text, and an amount that has lost its first figures is
 * another amount.
 */
export function useFittingHeadline(
  length: number,
  largest?: Headline,
  margins: number = SCREEN_MARGINS,
): Fitting {
  const { width } = useWindowDimensions();
  const { typography } = useNativeStyles().utils;
  return fitHeadline(length, width - margins, typography, largest);
}

export type TextProps = NativeTextProps & {
  variant?: TypographyVariant;
  color?: ColorToken;
  textAlign?: TextStyle['textAlign'];
  ref?: Ref<NativeText>;
};

const textStyle = prepareNativeStyle<{
  variant?: TypographyVariant;
  color?: ColorToken;
  scale: number;
}>(({ typography, colors }, { variant, color, scale }) => {
  const font = variant && typography[variant];
  return {
    // A browser would not let a text shrink below its longest word, and push its neighbours out.
    minWidth: 0,
    // The font makes "0x9" into a multiplication, which no address holds.
    fontVariant: ['no-contextual'],
    ...(color && { color: colors[color] }),
    ...(font && {
      ...font,
      fontSize: font.fontSize * scale,
      lineHeight: font.lineHeight * scale,
    }),
  };
});

/** Set inside of a text: what stands there inherits all that it does not say itself. */
const IsInsideTextContext = createContext(false);

export function useTextStyle({
  variant,
  color,
  maxFontSizeMultiplier,
}: Pick<TextProps, 'variant' | 'color' | 'maxFontSizeMultiplier'>) {
  const { applyStyle } = useNativeStyles();
  const isNested = useContext(IsInsideTextContext);
  const ownVariant = variant ?? (isNested ? undefined : 'body-md');
  const ownColor = color ?? (isNested ? undefined : 'contentPrimary');
  const most = maxFontSizeMultiplier ?? (ownVariant && mostGrowth[ownVariant]) ?? undefined;
  const scale = useTextScale(most);
  return { most, style: applyStyle(textStyle, { variant: ownVariant, color: ownColor, scale }) };
}

export function Text({
  variant,
  color,
  textAlign,
  maxFontSizeMultiplier,
  style: callerStyle,
  children,
  ...props
}: TextProps) {
  const { most, style } = useTextStyle({ variant, color, maxFontSizeMultiplier });
  return (
    <NativeText
      maxFontSizeMultiplier={most}
      {...props}
      style={[style, textAlign && { textAlign }, callerStyle]}
    >
      <IsInsideTextContext value={true}>{children}</IsInsideTextContext>
    </NativeText>
  );
}

/** Android cuts the last figure off a text with tightened letters. */
export const resetLetterSpacingOnAndroidStyle = prepareNativeStyle(() =>
  Platform.OS === 'android' ? { letterSpacing: 0 } : {},
);
