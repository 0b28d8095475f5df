// Stands in for react-native-reanimated in unit tests: every animation is at its end at once. The real
// one needs a browser that draws; walks have it.
import { type ComponentType, useRef, useState } from 'react';
import { FlatList, Image, ScrollView, Text, View } from 'react-native';

type Shared<T> = {
  value: T;
  get: () => T;
  set: (next: T | ((value: T) => T)) => void;
  modify: (change: (value: T) => T) => void;
};

export function makeMutable<T>(initial: T): Shared<T> {
  const shared: Shared<T> = {
    value: initial,
    get: () => shared.value,
    set: (next) => {
      shared.value = next instanceof Function ? next(shared.value) : next;
    },
    modify: (change) => {
      shared.value = change(shared.value) ?? shared.value;
    },
  };
  return shared;
}

export const useSharedValue = <T>(initial: T) => useState(() => makeMutable(initial))[0];
export const useDerivedValue = <T>(compute: () => T) => makeMutable(compute());
export const useAnimatedStyle = <T>(compute: () => T) => compute();
export const useAnimatedProps = useAnimatedStyle;
export const useAnimatedRef = () => useRef(null);
export const useAnimatedReaction = () => {};
export const useAnimatedScrollHandler = () => () => {};
export const useFrameCallback = () => {};
export const useEvent = () => () => {};
export const useHandler = () => ({ context: {}, doDependenciesDiffer: false, useWeb: true });
export const useReducedMotion = () => true;

const finish = <T>(
  value: T,
  _config?: unknown,
  onEnd?: (isFinished: boolean, value: T) => void,
) => {
  onEnd?.(true, value);
  return value;
};
export const withTiming = finish;
export const withSpring = finish;
export const withDecay = () => 0;
export const withRepeat = <T>(value: T) => value;
export const withDelay = <T>(_delay: number, value: T) => value;
export const withSequence = <T>(...values: T[]) => values.at(-1);
export const cancelAnimation = () => {};
export const runOnJS = <T>(work: T) => work;
export const runOnUI = runOnJS;

export function interpolate(value: number, points: number[], values: number[]): number {
  const after = Math.max(
    1,
    points.findIndex((point) => value <= point),
  );
  const [from = 0, to = 1] = [points[after - 1], points[after]];
  const [start = 0, end = 0] = [values[after - 1], values[after]];
  return start + ((Math.min(Math.max(value, from), to) - from) / (to - from || 1)) * (end - start);
}
export const interpolateColor = (value: number, _points: number[], colors: string[]) =>
  colors[Math.round(value)];

export const Easing = new Proxy({}, { get: () => (work: unknown) => work });
export const ReduceMotion = { System: 'system', Always: 'always', Never: 'never' };
export const Extrapolation = { CLAMP: 'clamp', EXTEND: 'extend', IDENTITY: 'identity' };

const createAnimatedComponent = <Props>(component: ComponentType<Props>) => component;

export default {
  View,
  Text,
  Image,
  ScrollView,
  FlatList,
  createAnimatedComponent,
  addWhitelistedUIProps: () => {},
};

/** How things come, go and move is described in chains: FadeIn.duration(200).delay(50). */
const chain: unknown = new Proxy(class {}, {
  get: () => () => chain,
  construct: () => chain as object,
});

export const Keyframe = chain;
export const FadeIn = chain;
export const FadeInRight = chain;
export const FadeInLeft = chain;
export const FadeInUp = chain;
export const FadeInDown = chain;
export const FadeOut = chain;
export const FadeOutRight = chain;
export const FadeOutLeft = chain;
export const FadeOutUp = chain;
export const FadeOutDown = chain;
export const SlideInRight = chain;
export const SlideInLeft = chain;
export const SlideOutRight = chain;
export const SlideOutLeft = chain;
export const SlideInUp = chain;
export const SlideInDown = chain;
export const SlideOutUp = chain;
export const SlideOutDown = chain;
export const StretchInX = chain;
export const StretchInY = chain;
export const StretchOutX = chain;
export const StretchOutY = chain;
export const ZoomIn = chain;
export const ZoomOut = chain;
export const Layout = chain;
export const LinearTransition = chain;
export const FadingTransition = chain;
export const SequencedTransition = chain;
export const CurvedTransition = chain;
export const EntryExitTransition = chain;
