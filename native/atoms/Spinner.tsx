/*
 * Shows a turning ring while the state is 'idle', and a filled circle with a mark once it is
 * 'success' or 'error'. Spinner chooses between CircularSpinner and Ending, and runs its own timer
 * towards onComplete. That timer knows nothing of the animations in Ending: only the lengths set
 * in the constants keep the two in step, so a change to one has to be checked against the other.
 */
import { Icon } from '@velto-native/icons';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { ENDLESS_ANIMATION_VALUE } from './pressAnimation';

const TURN = { duration: 900, easing: Easing.linear };

type CircularSpinnerProps = { size: number; color?: ColorToken; width?: number };

/** A ring that turns as long as it is there. */
export function CircularSpinner({ size, color = 'contentBrand', width = 3 }: CircularSpinnerProps) {
  const { colors } = useNativeStyles().utils;
  const angle = useSharedValue(0);
  useEffect(() => {
    // 360 degrees look the same as 0, so the jump back at each repeat can't be seen, and linear
    // easing keeps the speed even across it.
    angle.value = withRepeat(withTiming(360, TURN), ENDLESS_ANIMATION_VALUE);
  }, [angle]);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
  // A stroke lies half outside its circle. At size 64 and width 3 the radius is 30.5, and the
  // outer edge ends at 32, just inside the Svg.
  const radius = (size - width) / 2;
  // The dash takes 28 per cent of the way round. The gap after it is a whole round long, so no
  // second arc begins.
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: width, fill: 'none' };
  return (
    <Animated.View style={[{ width: size, height: size }, style]}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={colors.elementFillNeutralSoft} />
        <Circle
          {...ring}
          stroke={colors[color]}
          strokeLinecap="round"
          strokeDasharray={[length * 0.28, length]}
        />
      </Svg>
    </Animated.View>
  );
}

export type LoadingState = 'idle' | 'success' | 'error';

// The ending in frames of a sixtieth of a second, counted like the rest of the animation: the ring
// closes, the mark is drawn, and both stand for a moment.
const FRAME_MS = 1000 / 60;
/**
 * Only the distance counts: 90 frames are 1500 ms. Closing takes 300 and drawing 350, which leaves
 * the finished mark about 850 ms to stand.
 */
const ENDING = { firstFrame: 240, lastFrame: 330 };
const CLOSING = { duration: 300 };
const DRAWING = { duration: 350, easing: Easing.out(Easing.cubic) };

const endings = {
  success: { color: 'contentBrand', fill: 'elementFillBrandSofter', icon: 'check' },
  error: { color: 'contentCritical', fill: 'elementFillCriticalSofter', icon: 'x' },
} as const;

type EndingProps = { state: keyof typeof endings; size: number };

function Ending({ state, size }: EndingProps) {
  const { colors } = useNativeStyles().utils;
  const { color, fill, icon } = endings[state];
  const ring = useSharedValue(0);
  const mark = useSharedValue(0);
  useEffect(() => {
    ring.value = withTiming(1, CLOSING);
    // The mark waits until the ring has closed. Clearing the timer keeps it from starting a
    // drawing after the ending has gone.
    const timer = setTimeout(() => {
      mark.value = withTiming(1, DRAWING);
    }, CLOSING.duration);
    return () => clearTimeout(timer);
  }, [ring, mark]);
  const ringStyle = useAnimatedStyle(() => ({ opacity: ring.value }));
  const markSize = size * 0.5;
  // The mark appears from left to right, as a hand would draw it.
  const markStyle = useAnimatedStyle(() => ({ width: markSize * mark.value }), [markSize]);
  // The clipping view grows from no width to markSize while the icon in it keeps its full width,
  // so the mark is uncovered and not stretched. The plain View around it holds the full width from
  // the start; without it the centring would move the mark as it grows.
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          width: size,
          height: size,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: size / 2,
          borderWidth: Math.max(3, size / 20),
          borderColor: colors[color],
          backgroundColor: colors[fill],
        },
        ringStyle,
      ]}
    >
      <View style={{ width: markSize, height: markSize }}>
        <Animated.View style={[{ height: markSize, overflow: 'hidden' }, markStyle]}>
          <Icon name={icon} size={markSize} color={color} style={{ width: markSize }} />
        </Animated.View>
      </View>
    </Animated.View>
  );
}

type SpinnerProps = {
  loadingState: LoadingState;
  onComplete?: () => void;
  endFrame?: number;
  size?: number;
};

/** Turns while something is going on, then shows how it ended and says so once. */
export function Spinner({
  loadingState,
  onComplete,
  endFrame = ENDING.lastFrame,
  size = 64,
}: SpinnerProps) {
  // Holds the callback of the latest render, so that a caller passing a new function each time
  // does not start the timer again.
  const latestOnComplete = useRef(onComplete);
  latestOnComplete.current = onComplete;
  useEffect(() => {
    if (loadingState === 'idle') return;
    // An endFrame of 300 waits 60 frames, or 1000 ms. One above 330 counts as 330, and one below
    // 240 gives a wait of 0, never a negative one.
    const frames = Math.max(0, Math.min(endFrame, ENDING.lastFrame) - ENDING.firstFrame);
    const timer = setTimeout(() => latestOnComplete.current?.(), frames * FRAME_MS);
    return () => clearTimeout(timer);
  }, [loadingState, endFrame]);
  return (
    <View style={{ width: size, height: size }}>
      {loadingState === 'idle' ? (
        <CircularSpinner size={size} width={Math.max(3, size / 20)} />
      ) : (
        <Ending key={loadingState} state={loadingState} size={size} />
      )}
    </View>
  );
}
