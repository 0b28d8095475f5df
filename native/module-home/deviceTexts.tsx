// How devices and their wallets are called, and how they are.
import { PORTFOLIO_TRACKER_DEVICE_ID } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { HStack, TEXT_MAX_FONT_MULTIPLIER, Text } from '@velto-native/atoms';
import { isDeviceLocked } from '@velto-native/device';
import { DeviceModelIcon, Icon } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import { selectPassphraseWalletNumber } from './wallets';

export function DeviceIcon({ device }: { device: KorvelDevice }) {
  if (device.id === PORTFOLIO_TRACKER_DEVICE_ID) return <Icon name="database" />;
  const model = device.features?.internal_model;
  return model ? <DeviceModelIcon deviceModel={model} /> : <Icon name="korvelLogo" />;
}

/** A device that has not let this app in yet tells no name. */
export const DeviceName = ({ device: { features, label, name } }: { device: KorvelDevice }) =>
  features ? label || name : <Translation id="deviceManager.unknownDevice" />;

export function WalletName({ device }: { device: KorvelDevice }) {
  const number = useSelector((state) => selectPassphraseWalletNumber(state, device));
  if (!device.state) return <Translation id="deviceManager.wallet.unopened" />;
  return device.useEmptyPassphrase === false ? (
    <Translation id="deviceManager.wallet.passphrase" values={{ number }} />
  ) : (
    <Translation id="deviceManager.wallet.standard" />
  );
}

type Look = { id: TranslationKey; color: ColorToken; dot: ColorToken };

const looks = {
  connected: {
    id: 'deviceManager.status.connected',
    color: 'contentBrand',
    dot: 'contentBrand',
  },
  disconnected: {
    id: 'deviceManager.status.disconnected',
    color: 'contentSecondary',
    dot: 'contentDisabled',
  },
  locked: { id: 'deviceManager.status.locked', color: 'contentWarning', dot: 'contentWarning' },
  bootloader: { id: 'deviceManager.status.bootloader', color: 'contentInfo', dot: 'contentInfo' },
} satisfies Record<string, Look>;

function getLook(device: KorvelDevice): Look {
  if (!device.connected) return looks.disconnected;
  if (device.mode === 'bootloader') return looks.bootloader;
  return isDeviceLocked(device) ? looks.locked : looks.connected;
}

export function DeviceConnection({ device }: { device: KorvelDevice }) {
  const { colors } = useNativeStyles().utils;
  const { id, color, dot } = getLook(device);
  return (
    <HStack alignItems="center" spacing="sp6">
      <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors[dot] }} />
      <Text
        variant="body-xs"
        color={color}
        numberOfLines={1}
        maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
        testID="@home/device-status"
      >
        <Translation id={id} />
      </Text>
    </HStack>
  );
}
