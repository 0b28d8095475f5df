import { PORTFOLIO_TRACKER_DEVICE_ID, selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import {
  ACCESSIBILITY_FONTSIZE_MULTIPLIER,
  HStack,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { type TypographyVariant, useIsTextLarge } from '@velto-native/theme';
import { memo } from 'react';
import { ConnectionDot, DeviceConnectionStatus } from './DeviceConnectionStatus';
import { DeviceItemIcon } from './DeviceItemIcon';
import { WalletName } from './WalletLabel';

export const DEVICE_SWITCHER_ITEM_CONTENT_HEIGHT = 46;

/** A device that has not let this app in yet tells no name. */
function DeviceName({ device: { id, features, label, name } }: { device: KorvelDevice }) {
  if (id === PORTFOLIO_TRACKER_DEVICE_ID) return <Translation id="deviceManager.watched.title" />;
  return features ? label || name : <Translation id="deviceManager.unknownDevice" />;
}

const SmallLine = ({ children }: { children: React.ReactNode }) => (
  <Text
    variant="body-xs"
    color="contentSecondary"
    numberOfLines={1}
    maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
    style={{ flexShrink: 1 }}
  >
    {children}
  </Text>
);

type Variant = 'simple' | 'walletDetail';

function State({ device, variant }: { device: KorvelDevice; variant: Variant }) {
  if (device.id === PORTFOLIO_TRACKER_DEVICE_ID)
    return (
      <SmallLine>
        <Translation id="deviceManager.watched.subtitle" />
      </SmallLine>
    );
  const connection = {
    isConnected: device.connected,
    isDeviceInBootloaderMode: device.mode === 'bootloader',
  };
  if (variant === 'simple') return <DeviceConnectionStatus {...connection} />;
  return (
    <HStack alignItems="center" spacing="sp8">
      <ConnectionDot {...connection} />
      <SmallLine>
        <WalletName device={device} />
      </SmallLine>
    </HStack>
  );
}

type Props = {
  /** The selected one if there is none given. */
  device?: KorvelDevice;
  headerTextVariant?: TypographyVariant;
  /** With several wallets open, the name of the wallet says more than that the device is there. */
  variant?: Variant;
};

export const DeviceItemContent = memo(function DeviceItemContent({
  device: given,
  headerTextVariant = 'body-md-strong',
  variant = 'simple',
}: Props) {
  const selected = useSelector(selectSelectedDevice);
  const device = given ?? selected;
  const isTextLarge = useIsTextLarge();
  if (!device) return null;
  return (
    <HStack
      alignItems="center"
      spacing="sp12"
      flexShrink={1}
      style={{
        minHeight: DEVICE_SWITCHER_ITEM_CONTENT_HEIGHT * ACCESSIBILITY_FONTSIZE_MULTIPLIER,
      }}
    >
      {!isTextLarge && (
        <DeviceItemIcon deviceId={device.id} deviceModel={device.features?.internal_model} />
      )}
      <VStack flexShrink={1} spacing="sp2">
        <Text
          variant={headerTextVariant}
          numberOfLines={1}
          maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
        >
          <DeviceName device={device} />
        </Text>
        <State device={device} variant={variant} />
      </VStack>
    </HStack>
  );
});
