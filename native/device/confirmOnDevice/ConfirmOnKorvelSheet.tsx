import { Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  type SharedValue,
  SlideOutDown,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConfirmOnKorvelAnimation } from './ConfirmOnKorvelAnimation';
import { ConfirmOnKorvelHeader, type ConfirmOnKorvelHeaderProps } from './ConfirmOnKorvelHeader';
import {
  LOWERED,
  RAISED,
  type SnapIndex,
  useConfirmOnKorvelSheet,
} from './useConfirmOnKorvelSheet';

export const ConfirmOnKorvelInstructions = () => (
  <ScrollView style={{ flex: 1 }} contentContainerStyle={{ flexGrow: 1, paddingBottom: 24 }}>
    <View style={{ flexGrow: 1 }} />
    <VStack alignItems="center" spacing="sp20" paddingHorizontal="sp24" style={{ flexGrow: 3 }}>
      <ConfirmOnKorvelAnimation />
      <VStack spacing="sp8">
        <Text role="heading" variant="headline-sm" textAlign="center">
          <Translation id="device.continueOnKorvel.title" />
        </Text>
        <Text variant="body-sm" color="contentSecondary" textAlign="center">
          <Translation id="device.continueOnKorvel.subtitle" />
        </Text>
      </VStack>
    </VStack>
  </ScrollView>
);

/** The spring carries the sheet a little too far up: its end must not show then. */
const OVERSHOOT = 64;

const contentStyle = prepareNativeStyle(({ colors }) => ({
  ...StyleSheet.absoluteFill,
  bottom: -OVERSHOOT,
  paddingBottom: OVERSHOOT,
  overflow: 'hidden',
  backgroundColor: colors.surfaceFillRaised,
  borderTopWidth: 1,
  borderColor: colors.surfaceBorderRaised,
}));

/** Where it has let go of the top of the screen, and looks like a sheet. */
const DETACHED_OFFSET = 48;

/** Covers the whole screen when raised, under the status bar and without corners. */
function ConfirmOnKorvelContent({
  translateY,
  children,
}: {
  translateY: SharedValue<number>;
  children: ReactNode;
}) {
  const { applyStyle, utils } = useNativeStyles();
  const { top } = useSafeAreaInsets();
  const mostRadius = utils.borders.radii.r16;
  const edgeStyle = useAnimatedStyle(() => {
    const shape = (raised: number, detached: number) =>
      interpolate(translateY.value, [0, DETACHED_OFFSET], [raised, detached], 'clamp');
    const radius = shape(0, mostRadius);
    return {
      transform: [{ translateY: translateY.value }],
      paddingTop: shape(top, 0),
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
    };
  }, [top, mostRadius]);
  return (
    <Animated.View testID="@device/confirm-on-korvel" style={[applyStyle(contentStyle), edgeStyle]}>
      {children}
    </Animated.View>
  );
}

type ConfirmOnKorvelSheetProps = Omit<ConfirmOnKorvelHeaderProps, 'onToggleSheet' | 'isRaised'> & {
  index: SnapIndex;
  onSnap: (index: SnapIndex) => void;
  /** Of the screen it lies over. */
  height: number;
  /** Of what is to be seen of it when it is lowered. */
  headerHeight: number;
  preview?: ReactNode;
  onHeaderHeight: (height: number) => void;
};

export function ConfirmOnKorvelSheet({
  index,
  onSnap,
  height,
  headerHeight,
  onHeaderHeight,
  preview,
  ...header
}: ConfirmOnKorvelSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const { translateY, panGesture } = useConfirmOnKorvelSheet({
    snapPoints: [height - headerHeight, 0],
    index,
    onSnap,
    startOffset: height,
  });
  const isRaised = index === RAISED;
  return (
    <Animated.View
      exiting={SlideOutDown.duration(200)}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      <GestureDetector gesture={panGesture}>
        <ConfirmOnKorvelContent translateY={translateY}>
          <View
            onLayout={({ nativeEvent }) => onHeaderHeight(nativeEvent.layout.height)}
            style={{ paddingBottom: isRaised ? 0 : bottom }}
          >
            <ConfirmOnKorvelHeader
              {...header}
              isRaised={isRaised}
              onToggleSheet={() => onSnap(isRaised ? LOWERED : RAISED)}
            />
            {!isRaised && preview}
          </View>
          <View aria-hidden={!isRaised} style={{ flex: 1 }}>
            <ConfirmOnKorvelInstructions />
          </View>
        </ConfirmOnKorvelContent>
      </GestureDetector>
    </Animated.View>
  );
}
