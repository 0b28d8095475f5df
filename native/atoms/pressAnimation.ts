import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';

export const pressTimingConfig = { duration: 70 };

/** The repeat count of an animation that never ends. */
export const ENDLESS_ANIMATION_VALUE = -1;

type ButtonPress = {
  isPressed: boolean;
  isDisabled: boolean;
  backgroundColor: ColorToken;
  onPressColor: ColorToken;
};

/** A touched button takes its pressed colour and shrinks a little. */
export function useButtonPressAnimatedStyle({
  isPressed,
  isDisabled,
  backgroundColor,
  onPressColor,
}: ButtonPress) {
  const { colors } = useNativeStyles().utils;
  const rest = colors[backgroundColor];
  const pressed = colors[onPressColor];
  const target = isPressed && !isDisabled ? 1 : 0;
  const progress = useDerivedValue(() => withTiming(target, pressTimingConfig), [target]);
  return useAnimatedStyle(
    () => ({
      backgroundColor: interpolateColor(progress.value, [0, 1], [rest, pressed]),
      transform: [{ scale: 1 - 0.05 * progress.value }],
    }),
    [rest, pressed],
  );
}
