// How devices and their wallets are called, and how they are.
import { getStatus, PORTFOLIO_TRACKER_DEVICE_ID } from '@velto-common/device';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { HStack, Text } from '@velto-native/atoms';
import { DeviceModelIcon, Icon } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

export function DeviceIcon({ device }: { device: KorvelDevice }) {
  if (device.id === PORTFOLIO_TRACKER_DEVICE_ID) return <Icon name="database" />;
  const model = device.features?.internal_model;
  return model ? <DeviceModelIcon deviceModel={model} /> : <Icon name="korvelLogo" />;
}

export const getDeviceName = ({ label, name }: KorvelDevice): string => label || name;

export const WalletName = ({ device }: { device: KorvelDevice }) =>
  device.useEmptyPassphrase === false ? (
    <Translation
      id="deviceManager.wallet.passphrase"
      values={{ number: device.walletNumber ?? 1 }}
    />
  ) : (
    <Translation id="deviceManager.wallet.standard" />
  );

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
  const status = getStatus(device);
  if (status === 'disconnected') return looks.disconnected;
  if (device.mode === 'bootloader') return looks.bootloader;
  return status.endsWith('-locked') ? looks.locked : looks.connected;
}

export function DeviceConnection({ device }: { device: KorvelDevice }) {
  const { colors } = useNativeStyles().utils;
  const { id, color, dot } = getLook(device);
  return (
    <HStack alignItems="center" spacing="sp6">
      <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors[dot] }} />
      <Text variant="body-xs" color={color} numberOfLines={1} testID="@home/device-status">
        <Translation id={id} />
      </Text>
    </HStack>
  );
}
