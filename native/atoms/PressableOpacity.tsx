import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { AnimatedPressable } from './animated';
import { pressTimingConfig } from './pressAnimation';

export type PressableOpacityProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
};

/** Dims while it is touched. */
export function PressableOpacity({
  style,
  onPressIn,
  onPressOut,
  ...props
}: PressableOpacityProps) {
  const opacity = useSharedValue(1);
  const opacityStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <AnimatedPressable
      {...props}
      onPressIn={(event) => {
        opacity.value = withTiming(0.5, pressTimingConfig);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        opacity.value = withTiming(1, pressTimingConfig);
        onPressOut?.(event);
      }}
      style={[opacityStyle, style]}
    />
  );
}
