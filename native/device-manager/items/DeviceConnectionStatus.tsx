import { HStack, TEXT_MAX_FONT_MULTIPLIER, Text } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

type Props = { isConnected: boolean; isDeviceInBootloaderMode?: boolean };
type Look = {
  status: 'bootloader' | 'connected' | 'disconnected';
  text: ColorToken;
  dot: ColorToken;
};

/** A device that runs its bootloader is there, but can't do what a connected one does. */
export function getLook({ isConnected, isDeviceInBootloaderMode = false }: Props): Look {
  if (isDeviceInBootloaderMode)
    return { status: 'bootloader', text: 'contentInfo', dot: 'contentInfo' };
  return isConnected
    ? { status: 'connected', text: 'contentBrand', dot: 'contentBrand' }
    : { status: 'disconnected', text: 'contentSecondary', dot: 'contentDisabled' };
}

export function ConnectionDot(props: Props) {
  const { colors } = useNativeStyles().utils;
  const backgroundColor = colors[getLook(props).dot];
  return <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor }} />;
}

export function DeviceConnectionStatus(props: Props) {
  const { status, text } = getLook(props);
  return (
    <HStack alignItems="center" spacing="sp8">
      <ConnectionDot {...props} />
      <Text
        variant="body-xs"
        color={text}
        numberOfLines={1}
        maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
        style={{ flexShrink: 1 }}
        testID="@device-manager/connection-status"
      >
        <Translation id={`deviceManager.status.${status}`} />
      </Text>
    </HStack>
  );
}
