/*
 * Draws a row of dots for a carousel, in which the active one is stretched into a pill. The row
 * holds no state: a new activeIndex changes the target width of two dots, and each springs to its
 * own.
 */
import { HStack } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const DOT = 8;
const ACTIVE_DOT = 20;

export function Dot({ isActive }: { isActive: boolean }) {
  const { colors } = useNativeStyles().utils;
  const target = isActive ? ACTIVE_DOT : DOT;
  // Starts at its target, so a dot is drawn at its right size at once and moves only when isActive
  // changes.
  const width = useSharedValue(target);
  useEffect(() => {
    width.value = withSpring(target);
  }, [width, target]);
  const style = useAnimatedStyle(() => ({ width: width.value }));
  return (
    <Animated.View
      style={[
        {
          height: DOT,
          borderRadius: DOT / 2,
          backgroundColor: isActive ? colors.contentNeutral : colors.borderNeutral,
        },
        style,
      ]}
    />
  );
}

/**
 * An activeIndex outside of 0 to count - 1 leaves every dot small.
 */
export const CarouselDots = ({ count, activeIndex }: { count: number; activeIndex: number }) => (
  <HStack justifyContent="center" spacing="sp4" aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
      <Dot key={index} isActive={index === activeIndex} />
    ))}
  </HStack>
);
