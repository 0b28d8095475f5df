/*
 * Draws placeholder blocks with a wave of colour running across them. BoxSkeleton settles the
 * width as a number, either from its prop or from its own layout, and passes it to
 * FixedWidthBoxSkeleton, which needs that number to work out how far the wave travels.
 * ListItemSkeleton puts three such boxes together in the shape of a list row.
 */
import { type ColorToken, type RadiusToken, useNativeStyles } from '@velto-native/theme';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { type DimensionValue, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { HStack, VStack } from './Box';
import { ENDLESS_ANIMATION_VALUE } from './pressAnimation';

const SHIMMER = { duration: 1200, easing: Easing.inOut(Easing.ease) };

type Elevation = '0' | '1';

/**
 * The first and last colour of each triple are the same, so the wave has no visible edge against
 * the block, which is painted in that colour too.
 */
const shimmerColors: Record<Elevation, [ColorToken, ColorToken, ColorToken]> = {
  '0': ['surfaceFillPage', 'surfaceFillSunken', 'surfaceFillPage'],
  '1': ['surfaceFillRaised', 'surfaceFillSunken', 'surfaceFillRaised'],
};

type BlockProps = {
  width: number;
  height: number;
  borderRadius: number;
  elevation: Elevation;
};

function FixedWidthBoxSkeleton({ width, height, borderRadius, elevation }: BlockProps) {
  const { colors } = useNativeStyles().utils;
  const progress = useSharedValue(0);
  useEffect(() => {
    // Each round of the repetition starts again from the value found here. Without the reset, a
    // changed width would make every round begin somewhere in the middle.
    progress.value = 0;
    progress.value = withRepeat(withTiming(width, SHIMMER), ENDLESS_ANIMATION_VALUE);
  }, [progress, width]);
  // Moves the gradient from just left of the block to just right of it. With a width of 100,
  // progress 0 gives -100, 50 gives 0 (the block is covered) and 100 gives 100.
  const style = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.value * 2 - width }] }),
    [width],
  );
  const [edge, middle, end] = shimmerColors[elevation].map((token) => colors[token]) as [
    string,
    string,
    string,
  ];
  return (
    <View
      style={{
        width,
        height,
        borderRadius,
        overflow: 'hidden',
        backgroundColor: edge,
      }}
    >
      <Animated.View style={[{ width, height }, style]}>
        <LinearGradient
          colors={[edge, middle, end]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ flex: 1 }}
        />
      </Animated.View>
      {/* A film over the wave, so that there is a block to see also where the wave is not. */}
      <View
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.elementFillGhostPressed }]}
      />
    </View>
  );
}

/**
 * The box fills itself and measures itself, so callers can pass neither children nor onLayout.
 */
type BoxSkeletonProps = Omit<ViewProps, 'children' | 'onLayout'> & {
  width: number | `${number}%`;
  height: number;
  borderRadius?: number | RadiusToken;
  elevation?: Elevation;
};

/** Stands where something will be once it is loaded. */
export function BoxSkeleton({
  width,
  height,
  borderRadius = 'r8',
  elevation = '0',
  style,
  ...props
}: BoxSkeletonProps) {
  const { radii } = useNativeStyles().utils.borders;
  const [measured, setMeasured] = useState(0);
  // A percentage is unknown in points until the first layout, so nothing is drawn inside while
  // this is 0. The outer view already takes its place by then, so the surroundings don't jump.
  const drawn = typeof width === 'number' ? width : measured;
  const radius = typeof borderRadius === 'number' ? borderRadius : radii[borderRadius];
  return (
    <View
      {...props}
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      style={[{ width: width as DimensionValue, height, overflow: 'hidden' }, style]}
    >
      {drawn > 0 && (
        <FixedWidthBoxSkeleton
          width={drawn}
          height={height}
          borderRadius={radius}
          elevation={elevation}
        />
      )}
    </View>
  );
}

/**
 * The two bars beside this block take 40 of its 48, which leaves 8 for the gap between them.
 */
const BLOCK_HEIGHT = 48;
const BAR_HEIGHT = 20;

export const ListItemSkeleton = () => (
  <HStack justifyContent="space-between" paddingVertical="sp12" paddingHorizontal="sp16">
    <BoxSkeleton width="60%" height={BLOCK_HEIGHT} />
    <VStack alignItems="flex-end" spacing="sp8" style={{ width: '25%' }}>
      <BoxSkeleton width="80%" height={BAR_HEIGHT} borderRadius="r4" />
      <BoxSkeleton width="100%" height={BAR_HEIGHT} borderRadius="r4" />
    </VStack>
  </HStack>
);
