import { HStack, IconButton, TEXT_MAX_FONT_MULTIPLIER, Text } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { type CloseActionType, ScreenHeader } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

const BREATH = { duration: 900, easing: Easing.inOut(Easing.ease) };
const INDICATOR_SIZE = 8;

/** A point that breathes for as long as the device waits. */
function ConfirmOnKorvelIndicator() {
  const { colors } = useNativeStyles().utils;
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.value = withRepeat(withTiming(0.3, BREATH), -1, true);
  }, [opacity]);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View
      style={[
        {
          width: INDICATOR_SIZE,
          height: INDICATOR_SIZE,
          borderRadius: INDICATOR_SIZE / 2,
          backgroundColor: colors.contentBrand,
        },
        style,
      ]}
    />
  );
}

export type ConfirmOnKorvelHeaderProps = {
  onToggleSheet: () => void;
  /** What the toggle leads to. */
  isRaised?: boolean;
  closeAction?: () => void;
  closeActionType?: CloseActionType;
  isCloseButtonDisabled?: boolean;
};

export function ConfirmOnKorvelHeader({
  onToggleSheet,
  isRaised = false,
  closeAction,
  closeActionType = 'back',
  isCloseButtonDisabled = false,
}: ConfirmOnKorvelHeaderProps) {
  const { translate } = useTranslate();
  const closing = isCloseButtonDisabled ? { leftIcon: null } : { closeAction, closeActionType };
  return (
    <ScreenHeader
      {...closing}
      customContent={
        <HStack alignItems="center" justifyContent="center" spacing="sp8">
          <Text
            variant="body-md-strong"
            textAlign="center"
            maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
            style={{ flexShrink: 1 }}
          >
            <Translation id="device.continueOnKorvel.headerTitle" />
          </Text>
          <ConfirmOnKorvelIndicator />
        </HStack>
      }
      rightIcon={
        <IconButton
          iconName="caretUpDown"
          intent="neutral"
          priority="secondary"
          size="medium"
          onPress={onToggleSheet}
          accessibilityLabel={translate(
            isRaised
              ? 'device.continueOnKorvel.showContent'
              : 'device.continueOnKorvel.showInstructions',
          )}
          testID="@device/confirm-on-korvel/toggle"
        />
      }
    />
  );
}
