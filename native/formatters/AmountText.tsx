import {
  Discreet,
  FIGURE_WIDTH,
  redactNumericalSubstring,
  resetLetterSpacingOnAndroidStyle,
  Text,
  type TextProps,
  useDiscreetMode,
  useShouldRedactNumbers,
} from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

export type AmountTextProps = Omit<TextProps, 'children'> & {
  value?: ReactNode;
  /** How many letters the value has, where it isn't a plain text. */
  length?: number;
};

/** Figures of one width, so that columns of amounts stand still. */
const tabular = { fontVariant: ['tabular-nums' as const] };

/** Of a screen and a card. */
const MARGINS = 64;

/** A long amount grows less than other texts: cut or broken, it would be taken for another one. */
function useMostGrowth(length: number, variant: TextProps['variant'] = 'body-md') {
  const { width } = useWindowDimensions();
  const { fontSize } = useNativeStyles().utils.typography[variant];
  const isHeadline = variant.startsWith('headline');
  return isHeadline || !length
    ? undefined
    : Math.max(1, (width - MARGINS) / (length * FIGURE_WIDTH * fontSize));
}

export function AmountText({
  value,
  length = typeof value === 'string' ? value.length : 0,
  color = 'contentPrimary',
  style,
  ...props
}: AmountTextProps) {
  const { applyStyle } = useNativeStyles();
  const most = useMostGrowth(length, props.variant);
  return (
    <Text
      {...props}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? most}
      color={color}
      style={[tabular, style, applyStyle(resetLetterSpacingOnAndroidStyle)]}
    >
      {value}
    </Text>
  );
}

export type DiscreetModeSetting = 'auto' | 'disabled';

export type DiscreetAmountTextProps = AmountTextProps & { discreetMode?: DiscreetModeSetting };

export function DiscreetAmountText({
  discreetMode = 'auto',
  value,
  ...props
}: DiscreetAmountTextProps) {
  const { isDiscreetMode } = useDiscreetMode();
  const isHiddenAlready = useShouldRedactNumbers({ strict: false });
  const isHidden = isDiscreetMode && discreetMode === 'auto' && !isHiddenAlready;
  if (!isHidden) return <AmountText {...props} value={value} />;
  // Blurred figures would still be read aloud.
  const hidden = typeof value === 'string' ? redactNumericalSubstring(value) : value;
  return (
    <Discreet textVariant={props.variant}>
      <AmountText {...props} value={hidden} />
    </Discreet>
  );
}
