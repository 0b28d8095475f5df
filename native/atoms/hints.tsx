/*
 * Shows short messages with an icon in a matching colour, either alone or below an input. A
 * variant is looked up in a table of looks, which yields one icon and one colour for both icon and
 * text. The input wrapper puts its error and hint through the same small line, adding a fade as
 * they come and go.
 */
import { Icon, type IconName } from '@velto-native/icons';
import { isTranslationKey, useTranslate } from '@velto-native/intl';
import type { ColorToken } from '@velto-native/theme';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { AnimatedView } from './animated';
import { HStack, VStack } from './Box';
import { Text } from './Text';

type Look = { icon: IconName; color: ColorToken };

/**
 * The type below is derived from this array, so a variant added here won't compile until the table
 * of looks has an entry for it.
 */
export const INLINE_ALERT_TEXT_VARIANTS = ['info', 'success', 'critical'] as const;
type InlineAlertTextVariant = (typeof INLINE_ALERT_TEXT_VARIANTS)[number];

const inlineAlertLooks: Record<InlineAlertTextVariant, Look> = {
  info: { icon: 'info', color: 'contentInfo' },
  success: { icon: 'checkCircle', color: 'contentBrand' },
  critical: { icon: 'warningCircle', color: 'contentCritical' },
};

type InlineAlertTextProps = { variant: InlineAlertTextVariant; children?: ReactNode };

/**
 * The text's flex of 1 gives it the width left beside the icon, so a long message wraps there.
 */
export function InlineAlertText({ variant, children }: InlineAlertTextProps) {
  const { icon, color } = inlineAlertLooks[variant];
  return (
    <HStack spacing="sp8">
      <Icon name={icon} size="mediumLarge" color={color} />
      <Text variant="body-sm" color={color} style={{ flex: 1 }}>
        {children}
      </Text>
    </HStack>
  );
}

export const HINT_VARIANTS = ['hint', 'error', 'info'] as const;
type HintVariant = (typeof HINT_VARIANTS)[number];

const hintLooks: Record<HintVariant, Look> = {
  hint: { icon: 'question', color: 'contentSecondary' },
  error: { icon: 'warningCircle', color: 'contentCritical' },
  info: { icon: 'info', color: 'contentInfo' },
};

type HintProps = { variant?: HintVariant; children?: ReactNode; style?: StyleProp<ViewStyle> };

/**
 * An error is announced politely by Android's screen reader when its text changes, without cutting
 * off current speech; the other variants stay silent.
 */
export function Hint({ variant = 'hint', children, style }: HintProps) {
  const { icon, color } = hintLooks[variant];
  return (
    <HStack spacing="sp6" alignItems="center" style={style}>
      <Icon name={icon} size="medium" color={color} />
      <Text
        variant="body-xs"
        color={color}
        style={{ flex: 1 }}
        accessibilityLiveRegion={variant === 'error' ? 'polite' : 'none'}
      >
        {children}
      </Text>
    </HStack>
  );
}

/**
 * The fades run on mounting and unmounting, so the caller must render this conditionally. When one
 * error replaces another, the element stays mounted and the text changes without a fade.
 */
const FadingHint = (props: HintProps) => (
  <AnimatedView entering={FadeIn} exiting={FadeOut}>
    <Hint {...props} />
  </AnimatedView>
);

type InputWrapperProps = {
  children?: ReactNode;
  label?: string;
  /**
   * Shown as it is, unlike error, which is translated first if it is a translation key. With both
   * set, the error stands above the hint.
   */
  hint?: string;
  /** A text, or the id of one. */
  error?: string;
};

/** Gives an input its label, and the lines below it. */
export function InputWrapper({ children, label, hint, error }: InputWrapperProps) {
  const { translate } = useTranslate();
  return (
    <VStack flexGrow={1} spacing="sp6">
      {label ? <Text>{label}</Text> : null}
      {children}
      {(error || hint) && (
        <VStack paddingLeft="sp12" spacing="sp4">
          {error && (
            <FadingHint variant="error">
              {isTranslationKey(error) ? translate(error) : error}
            </FadingHint>
          )}
          {hint && <FadingHint>{hint}</FadingHint>}
        </VStack>
      )}
    </VStack>
  );
}
