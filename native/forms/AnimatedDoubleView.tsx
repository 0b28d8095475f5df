import { IconButton } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

export const ANIMATED_DOUBLE_VIEW_SWITCH_ANIMATION_DURATION = 200;

export type DoubleViewName = 'primary' | 'secondary';

export type DoubleViewRenderArguments = {
  /** The other one is shown smaller and takes no input. */
  isActive: boolean;
};

type AnimatedDoubleViewProps = {
  renderPrimary: (view: DoubleViewRenderArguments) => ReactNode;
  renderSecondary: (view: DoubleViewRenderArguments) => ReactNode;
  onViewSwitch: (view: DoubleViewName) => void;
  switchLabel?: string;
  activeView?: DoubleViewName;
  /** How far below the active view the other one stands; by default right under it. */
  unfocusedOffset?: number;
  /** The height of both together; by default what they need. */
  wrapperHeight?: number;
};

const GAP = 8;
const STILL = { duration: 0 };
const MOTION = { duration: ANIMATED_DOUBLE_VIEW_SWITCH_ANIMATION_DURATION };

type SlotProps = {
  isActive: boolean;
  offset: number;
  /** Until somebody swaps the views, they only take their places. */
  isMoving: boolean;
  onHeight: (height: number) => void;
  children: ReactNode;
};

const Slot = ({ isActive, offset, isMoving, onHeight, children }: SlotProps) => {
  const motion = isMoving ? MOTION : STILL;
  const style = useAnimatedStyle(
    () => ({ transform: [{ translateY: withTiming(isActive ? 0 : offset, motion) }] }),
    [isActive, offset, motion],
  );
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onHeight(nativeEvent.layout.height);
  return (
    <Animated.View
      onLayout={measure}
      style={[{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: isActive ? 1 : 0 }, style]}
    >
      {children}
    </Animated.View>
  );
};

/** Two views for one value: the active one on top, the other below it, and a button to swap them. */
export function AnimatedDoubleView({
  renderPrimary,
  renderSecondary,
  onViewSwitch,
  switchLabel,
  activeView,
  unfocusedOffset,
  wrapperHeight,
}: AnimatedDoubleViewProps) {
  const { spacings } = useNativeStyles().utils;
  const [chosenView, setChosenView] = useState<DoubleViewName>('primary');
  const [isMoving, setIsMoving] = useState(false);
  const [heights, setHeights] = useState({ primary: 0, secondary: 0 });
  const active = activeView ?? chosenView;
  const isPrimaryActive = active === 'primary';
  const offsetBelow = (view: DoubleViewName) => unfocusedOffset ?? heights[view] + GAP;
  const measure = (view: DoubleViewName) => (height: number) =>
    setHeights((known) => (known[view] === height ? known : { ...known, [view]: height }));

  const swap = () => {
    const next = isPrimaryActive ? 'secondary' : 'primary';
    setIsMoving(true);
    setChosenView(next);
    onViewSwitch(next);
  };

  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: spacings.sp12 }}>
      <View style={{ flex: 1, height: wrapperHeight ?? heights.primary + GAP + heights.secondary }}>
        <Slot
          isActive={isPrimaryActive}
          offset={offsetBelow('secondary')}
          isMoving={isMoving}
          onHeight={measure('primary')}
        >
          {renderPrimary({ isActive: isPrimaryActive })}
        </Slot>
        <Slot
          isActive={!isPrimaryActive}
          offset={offsetBelow('primary')}
          isMoving={isMoving}
          onHeight={measure('secondary')}
        >
          {renderSecondary({ isActive: !isPrimaryActive })}
        </Slot>
      </View>
      <IconButton
        iconName="arrowsCounterClockwise"
        intent="neutral"
        priority="secondary"
        accessibilityLabel={switchLabel}
        testID="@forms/double-input/switch"
        onPress={swap}
      />
    </View>
  );
}
