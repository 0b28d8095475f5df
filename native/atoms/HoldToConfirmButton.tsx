import { Translation, type TranslationKey } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Text } from './Text';

const HOLD_MS = 1500;
const LET_GO_MS = 200;

const holdStyle = prepareNativeStyle(({ colors, borders, spacings }) => ({
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: 52,
  paddingHorizontal: spacings.sp20,
  paddingVertical: spacings.sp6,
  borderRadius: borders.radii.r12,
  overflow: 'hidden',
  backgroundColor: colors.contentBrandPressed,
  userSelect: 'none',
}));

type HoldToConfirmButtonProps = {
  onSuccess: () => void;
  buttonLabelId: TranslationKey;
  testID?: string;
};

/** For a step that must not happen by accident: it fills up while held, and then says yes once. */
export function HoldToConfirmButton({
  onSuccess,
  buttonLabelId,
  testID,
}: HoldToConfirmButtonProps) {
  const { applyStyle, utils } = useNativeStyles();
  const [isDone, setIsDone] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const progress = useSharedValue(0);
  const fillStyle = useAnimatedStyle(() => ({ width: `${progress.value * 100}%` }));
  useEffect(() => () => clearTimeout(timer.current), []);

  const succeed = () => {
    if (isDone) return;
    setIsDone(true);
    progress.value = withTiming(1, { duration: LET_GO_MS });
    onSuccess();
  };
  const hold = () => {
    progress.value = withTiming(1, { duration: HOLD_MS, easing: Easing.linear });
    timer.current = setTimeout(succeed, HOLD_MS);
  };
  const letGo = () => {
    clearTimeout(timer.current);
    if (!isDone) progress.value = withTiming(0, { duration: LET_GO_MS });
  };

  return (
    <Pressable
      accessibilityRole="button"
      testID={testID}
      disabled={isDone}
      onPressIn={hold}
      onPressOut={letGo}
      // A screen reader presses without holding; its user has heard the label.
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={succeed}
      style={applyStyle(holdStyle)}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { right: undefined, backgroundColor: utils.colors.elementFillBrandBold },
          fillStyle,
        ]}
      />
      <Text variant="body-md-strong" color="contentButtonBrandPrimary" textAlign="center">
        <Translation id={buttonLabelId} />
      </Text>
    </Pressable>
  );
}
