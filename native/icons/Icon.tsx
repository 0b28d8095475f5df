import {
  type ColorToken,
  prepareNativeStyle,
  type ThemeUtils,
  useNativeStyles,
  useTextScale,
} from '@velto-native/theme';
import { Text, type TextProps } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { glyphs } from './generated/glyphs';

export type IconName = keyof typeof glyphs;

export const iconNames = Object.keys(glyphs) as IconName[];

const iconSizes = { small: 12, medium: 16, mediumLarge: 20, large: 24, extraLarge: 32 } as const;

export type IconSize = keyof typeof iconSizes | number;

/** A token of the theme, or a colour used as it stands. */
export type IconColor = ColorToken | (string & {});

export const MOBILE_ICON_FONT_NAME = 'VeltoIcons';

/** Marks grow with the text beside them, but not so much that they push it out of its row. */
export const MAX_FONT_SIZE_MULTIPLIER = 1.5;

export type IconProps = Omit<TextProps, 'children'> & {
  name: IconName;
  size?: IconSize;
  color?: IconColor;
};

const iconStyle = prepareNativeStyle<{ size: number }>((_, { size }) => ({
  fontFamily: MOBILE_ICON_FONT_NAME,
  fontSize: size,
  lineHeight: size,
  includeFontPadding: false,
  letterSpacing: 0,
  userSelect: 'none',
}));

const colorOf = ({ colors }: ThemeUtils, color: IconColor): string =>
  color in colors ? colors[color as ColorToken] : color;

/** A mark is silent for screen readers unless it is given a label. */
const voice = (label: string | undefined): TextProps =>
  label === undefined
    ? { 'aria-hidden': true, importantForAccessibility: 'no', accessible: false }
    : { accessibilityRole: 'image', accessibilityLabel: label };

function useIcon(size: IconSize) {
  const { applyStyle, utils } = useNativeStyles();
  const scale = useTextScale(MAX_FONT_SIZE_MULTIPLIER);
  const points = typeof size === 'number' ? size : iconSizes[size];
  return { utils, style: applyStyle(iconStyle, { size: points * scale }) };
}

function IconGlyph({
  name,
  size = 'large',
  color = 'contentPrimary',
  style: callerStyle,
  accessibilityLabel,
  ...props
}: IconProps) {
  const { utils, style } = useIcon(size);
  return (
    <Text
      {...voice(accessibilityLabel)}
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      {...props}
      style={[style, { color: colorOf(utils, color) }, callerStyle]}
    >
      {String.fromCodePoint(glyphs[name])}
    </Text>
  );
}

function AnimatedIcon({
  name,
  size = 'large',
  color = 'contentPrimary',
  style: callerStyle,
  accessibilityLabel,
  ...props
}: IconProps) {
  const { utils, style } = useIcon(size);
  const drawn = colorOf(utils, color);
  const colorStyle = useAnimatedStyle(() => ({ color: drawn }), [drawn]);
  return (
    <Animated.Text
      {...voice(accessibilityLabel)}
      maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
      {...props}
      style={[style, colorStyle, callerStyle]}
    >
      {String.fromCodePoint(glyphs[name])}
    </Animated.Text>
  );
}

export const Icon = Object.assign(IconGlyph, { Animated: AnimatedIcon });
