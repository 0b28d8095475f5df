/*
 * Draws a button that is only a label, with an icon before or after it if asked. Intent, press and
 * disabled state settle one colour, which the label and both icons share, while size settles the
 * font, the icons and the touch area.
 */
import type { IconName } from '@velto-native/icons';
import { type ColorToken, prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useState } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { ButtonAccessoryView, hitSlopFor } from './Button';
import type { ButtonPriority, TextButtonSize, UiIntent } from './buttonColors';
import { Text, type TextProps } from './Text';

/**
 * The place in the pair matters: TextButton reads 0 at rest and 1 while pressed.
 */
const textColors: Record<UiIntent, [rest: ColorToken, pressed: ColorToken]> = {
  brand: ['contentBrand', 'contentBrandPressed'],
  neutral: ['contentNeutral', 'contentSecondary'],
  info: ['contentInfo', 'contentSecondary'],
  warning: ['contentWarning', 'contentWarningPressed'],
  critical: ['contentCritical', 'contentSecondary'],
  accentViolet: ['elementFillAccentVioletBold', 'contentSecondary'],
};

/**
 * A label is lower than a comfortable touch target, so hitSlopFor gets the height of its line to
 * work out the area around it.
 */
const lineHeights: Record<TextButtonSize, number> = { large: 24, small: 20 };

const textButtonStyle = prepareNativeStyle(({ spacings }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  // A browser would let a long text run out of the screen instead of into a second line.
  maxWidth: '100%',
  gap: spacings.sp4,
}));

/**
 * `disabled` is left out because isDisabled also has to change the colour; `style` is narrowed to
 * plain styles, without Pressable's function form, since it is put into an array.
 */
export type TextButtonProps = Omit<PressableProps, 'children' | 'style' | 'disabled'> & {
  onPress: PressableProps['onPress'];
  children?: ReactNode;
  intent?: UiIntent;
  /** A secondary one is quieter: of normal weight. */
  priority?: ButtonPriority;
  size?: TextButtonSize;
  isUnderlined?: boolean;
  isDotted?: boolean;
  isDisabled?: boolean;
  iconLeft?: IconName;
  iconRight?: IconName;
  /** Of a label of several lines. */
  textAlign?: TextProps['textAlign'];
  style?: StyleProp<ViewStyle>;
};

export function TextButton({
  children,
  intent = 'brand',
  priority = 'primary',
  size = 'large',
  isUnderlined = false,
  isDotted = false,
  isDisabled = false,
  iconLeft,
  iconRight,
  textAlign,
  style,
  ...props
}: TextButtonProps) {
  const { applyStyle } = useNativeStyles();
  const [isPressed, setIsPressed] = useState(false);
  // Disabled goes before pressed, so a button that is disabled under the finger turns to the
  // disabled colour at once.
  const color = isDisabled ? 'contentDisabled' : textColors[intent][isPressed ? 1 : 0];
  // Only the stem of the variant: a large primary button ends up with 'body-md-strong', a small
  // secondary one with 'body-sm'.
  const base = size === 'large' ? 'body-md' : 'body-sm';

  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={hitSlopFor(lineHeights[size])}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      {...props}
      disabled={isDisabled}
      style={[applyStyle(textButtonStyle), style]}
    >
      {iconLeft && <ButtonAccessoryView element={iconLeft} iconColor={color} iconSize={size} />}
      <Text
        variant={priority === 'primary' ? `${base}-strong` : base}
        color={color}
        textAlign={textAlign}
        style={[
          { flexShrink: 1 },
          (isUnderlined || isDotted) && { textDecorationLine: 'underline' },
          isDotted && { textDecorationStyle: 'dotted' },
        ]}
      >
        {children}
      </Text>
      {iconRight && <ButtonAccessoryView element={iconRight} iconColor={color} iconSize={size} />}
    </Pressable>
  );
}
