import { type ThemeUtils, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg from 'react-native-svg';
import { ENDLESS_ANIMATION_VALUE } from './pressAnimation';

type Moves = Partial<
  Record<'opacity' | 'translateX' | 'translateY' | 'scale' | 'rotate', readonly number[]>
>;

type AnimationLayer = {
  /** Elements of a vector drawing, in the colours of the current scheme. */
  draw: (colors: ThemeUtils['colors']) => ReactNode;
  /** The moments of the keyframes, from 0 to 1; without them the layer stands still. */
  at?: readonly number[];
  /** A value for each moment: lengths in units of the drawing, angles in degrees. */
  moves?: Moves;
};

/** A drawing whose layers move: plain data, so that one file serves both colour schemes. */
export type VectorAnimation = {
  width: number;
  height: number;
  duration: number;
  layers: readonly AnimationLayer[];
};

type LayerProps = {
  layer: AnimationLayer;
  source: VectorAnimation;
  scale: number;
  progress: SharedValue<number>;
};

function Layer({ layer: { draw, at, moves }, source, scale, progress }: LayerProps) {
  const { colors } = useNativeStyles().utils;
  const style = useAnimatedStyle(() => {
    if (!at || !moves) return {};
    const now = (values: readonly number[] | undefined, rest: number) =>
      values ? interpolate(progress.value, at, values, 'clamp') : rest;
    return {
      opacity: now(moves.opacity, 1),
      transform: [
        { translateX: now(moves.translateX, 0) * scale },
        { translateY: now(moves.translateY, 0) * scale },
        { rotate: `${now(moves.rotate, 0)}deg` },
        { scale: now(moves.scale, 1) },
      ],
    };
  }, [at, moves, scale]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${source.width} ${source.height}`}>
        {draw(colors)}
      </Svg>
    </Animated.View>
  );
}

type LottieAnimationProps = {
  source: VectorAnimation;
  /** How wide it is drawn, in points. */
  size?: number;
  /** The moment that is shown, from 0 to 1, when somebody else plays it. */
  progress?: SharedValue<number>;
};

/** Plays without end: it explains what to do for as long as it is not done. */
export function LottieAnimation({
  source,
  size = source.width,
  progress: playedProgress,
}: LottieAnimationProps) {
  const ownProgress = useSharedValue(0);
  const progress = playedProgress ?? ownProgress;
  useEffect(() => {
    if (playedProgress) return;
    progress.value = 0;
    progress.value = withRepeat(
      withTiming(1, { duration: source.duration, easing: Easing.linear }),
      ENDLESS_ANIMATION_VALUE,
    );
  }, [progress, playedProgress, source]);
  const scale = size / source.width;
  return (
    <View aria-hidden style={{ width: size, height: source.height * scale }}>
      {source.layers.map((layer, index) => (
        <Layer
          // biome-ignore lint/suspicious/noArrayIndexKey: layers never change their order
          key={index}
          layer={layer}
          source={source}
          scale={scale}
          progress={progress}
        />
      ))}
    </View>
  );
}
