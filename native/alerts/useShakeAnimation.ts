import { useCallback } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

/** Shakes its head: "not that way". */
export function useShakeAnimation() {
  const rotation = useSharedValue(0);
  const shakeAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${rotation.value}deg` }],
  }));
  const runShakeAnimation = useCallback(() => {
    const turn = (degrees: number) => withTiming(degrees, { duration: 100 });
    rotation.value = withSequence(turn(2), turn(-2), turn(1), turn(-1), withSpring(0));
  }, [rotation]);
  return { runShakeAnimation, shakeAnimatedStyle };
}
