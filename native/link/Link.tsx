import { Text, type TextProps } from '@velto-native/atoms';
import { type ColorToken, type TypographyVariant, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useRef } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { useOpenLink } from './useOpenLink';

const AnimatedText = Animated.createAnimatedComponent(Text);

type LinkProps = Omit<TextProps, 'onPress' | 'children' | 'variant' | 'color'> & {
  label: ReactNode;
  href?: string;
  isUnderlined?: boolean;
  textColor?: ColorToken;
  textPressedColor?: ColorToken;
  textVariant?: TypographyVariant;
  onPress?: () => void;
};

/** Text within text that leads out of the app. */
export function Link({
  label,
  href,
  isUnderlined = false,
  textColor = 'contentBrand',
  textPressedColor = 'contentBrandPressed',
  textVariant = 'body-md',
  onPress,
  style,
  ...props
}: LinkProps) {
  const { colors } = useNativeStyles().utils;
  const openLink = useOpenLink();
  const pressed = useRef(new Animated.Value(0)).current;
  // Text inside of text has no view of its own that a native animation could move.
  const animateTo = (toValue: number) =>
    Animated.timing(pressed, { toValue, duration: 100, useNativeDriver: false }).start();
  const color = pressed.interpolate({
    inputRange: [0, 1],
    outputRange: [colors[textColor], colors[textPressedColor]],
  });
  const isolated = (act: () => void) => (event: GestureResponderEvent) => {
    event.stopPropagation();
    act();
  };
  return (
    <AnimatedText
      accessibilityRole="link"
      variant={textVariant}
      suppressHighlighting
      {...props}
      onPressIn={isolated(() => animateTo(1))}
      onPressOut={isolated(() => animateTo(0))}
      // Only a press that ends on the link: one that turns into scrolling opens nothing.
      onPress={isolated(() => {
        if (href) openLink(href);
        onPress?.();
      })}
      style={[{ color, textDecorationLine: isUnderlined ? 'underline' : 'none' }, style]}
    >
      {label}
    </AnimatedText>
  );
}
