import {
  Discreet,
  redactNumericalSubstring,
  resetLetterSpacingOnAndroidStyle,
  Text,
  type TextProps,
  useDiscreetMode,
  useShouldRedactNumbers,
} from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';

export type AmountTextProps = Omit<TextProps, 'children'> & { value?: ReactNode };

/** Figures of one width, so that columns of amounts stand still. */
const tabular = { fontVariant: ['tabular-nums' as const] };

export function AmountText({ value, color = 'contentPrimary', style, ...props }: AmountTextProps) {
  const { applyStyle } = useNativeStyles();
  return (
    <Text
      {...props}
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
