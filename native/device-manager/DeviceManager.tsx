import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { HStack, PressableOpacity } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { useTranslate } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { useCallback } from 'react';
import { useWindowDimensions } from 'react-native';
import { DeviceSwitchContent } from './DeviceSwitchContent';
import { DeviceManagerContent } from './panel/DeviceManagerContent';
import { InFrontOfScreens } from './panel/InFrontOfScreens';
import { useDeviceManager } from './visibility';

const SCREEN_HEADER_HEIGHT = 56;

/** Points. Beside two buttons a name would be cut to a few letters there. */
const NARROW = 360;

const switchStyle = prepareNativeStyle<{ isNarrow: boolean }>(
  ({ colors, borders, spacings }, { isNarrow }) => ({
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: isNarrow ? spacings.sp4 : spacings.sp12,
    minHeight: SCREEN_HEADER_HEIGHT,
    paddingHorizontal: isNarrow ? spacings.sp12 : spacings.sp16,
    borderRadius: borders.radii.round,
    borderWidth: borders.widths.small,
    borderColor: colors.surfaceBorderRaised,
    backgroundColor: colors.surfaceFillRaised,
  }),
);

function DeviceSwitch() {
  const { applyStyle } = useNativeStyles();
  const { translate } = useTranslate();
  const { setIsDeviceManagerVisible } = useDeviceManager();
  const isNarrow = useWindowDimensions().width < NARROW;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityHint={translate('deviceManager.hint')}
      onPress={() => setIsDeviceManagerVisible(true)}
      style={applyStyle(switchStyle, { isNarrow })}
      testID="@device-manager/switch"
    >
      <DeviceSwitchContent />
      <Icon name="caretUpDown" size="medium" color="contentSecondary" />
    </PressableOpacity>
  );
}

const content = <DeviceManagerContent />;

/** Names the device whose wallet is on screen; a press shows the others, and what to do with it. */
export function DeviceManager() {
  const { isDeviceManagerVisible, setIsDeviceManagerVisible } = useDeviceManager();
  const isInFront = useIsFocused();
  useFocusEffect(
    // Whatever comes over the screen, such as a device that wants its PIN, must not lie under the panel.
    useCallback(() => () => setIsDeviceManagerVisible(false), [setIsDeviceManagerVisible]),
  );
  return (
    <HStack flex={1}>
      <DeviceSwitch />
      {isDeviceManagerVisible && isInFront && <InFrontOfScreens>{content}</InFrontOfScreens>}
    </HStack>
  );
}
