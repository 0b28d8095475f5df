import { useNavigation } from '@react-navigation/native';
import { selectIsAnyDeviceSelected } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useSelector } from '@velto-common/redux-utils';
import { Button, type ButtonProps, CompactCardWithIconLayout } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  type PinAction,
  RootStackRoutes,
  DeviceSettingsStackRoutes as Routes,
} from '@velto-native/navigation';
import type { ComponentProps } from 'react';

type CardProps = Omit<ComponentProps<typeof CompactCardWithIconLayout>, 'isDisabled' | 'noShadow'>;

/** The device answers one at a time: while it looks for accounts, the settings wait. */
export const DeviceSettingsItemCard = (props: CardProps) => (
  <CompactCardWithIconLayout
    {...props}
    noShadow
    isDisabled={useSelector(selectHasRunningDiscovery)}
  />
);

type Screens = Exclude<
  Routes,
  Routes.DevicePinProtectionStack | Routes.WipeDeviceStack | Routes.DeviceFirmware
>;

export function useOpenDeviceSetting() {
  const navigation = useNavigation();
  return (screen: Screens | Routes.DeviceFirmware) => () =>
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, { screen } as { screen: Screens });
}

export const DeviceConnectionCard = () => (
  <DeviceSettingsItemCard
    icon="plugs"
    title={<Translation id="moduleDeviceSettings.connection.title" />}
    subtitle={<Translation id="moduleDeviceSettings.connection.description" />}
    onPress={useOpenDeviceSetting()(Routes.DeviceConnection)}
    testID="@device-settings/connection"
  />
);

export function BackupAndPassphraseCard() {
  const open = useOpenDeviceSetting();
  if (!useSelector(selectIsAnyDeviceSelected)) return null;
  return (
    <DeviceSettingsItemCard
      icon="wallet"
      title={<Translation id="moduleDeviceSettings.backupAndPassphrase.title" />}
      subtitle={<Translation id="moduleDeviceSettings.backupAndPassphrase.description" />}
      onPress={open(Routes.DeviceBackupAndPassphrase)}
      testID="@device-backupAndPassphrase/redirectToBackupAndPassphraseScreen"
    />
  );
}

export const DeviceAuthenticityCard = () => (
  <DeviceSettingsItemCard
    icon="shield"
    title={<Translation id="moduleDeviceSettings.authenticity.title" />}
    subtitle={<Translation id="moduleDeviceSettings.authenticity.content" />}
    onPress={useOpenDeviceSetting()(Routes.DeviceAuthenticity)}
    testID="@device-authenticity/redirectToDeviceAuthenticityScreen"
  />
);

export const WipeDeviceCard = () => (
  <DeviceSettingsItemCard
    icon="warningOctagon"
    variant="danger"
    title={<Translation id="moduleDeviceSettings.wipeDevice.title" />}
    subtitle={<Translation id="moduleDeviceSettings.wipeDevice.subtitle" />}
    onPress={useOpenDeviceSetting()(Routes.WipeDevice)}
    testID="@wipeDevice/redirectToWipeDeviceScreen"
  />
);

type PinButtonProps = Pick<ButtonProps, 'children'> & {
  type: PinAction;
  buttonColorProps?: Pick<ButtonProps, 'intent' | 'priority'>;
};

export function DevicePinActionButton({
  children,
  type,
  buttonColorProps = { intent: 'brand', priority: 'primary' },
}: PinButtonProps) {
  const navigation = useNavigation();
  const isBusy = useSelector(selectHasRunningDiscovery);
  const open = () =>
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
      screen: Routes.DevicePinProtectionStack,
      params: { type },
    });
  return (
    <Button
      {...buttonColorProps}
      size="medium"
      isFullWidth
      isDisabled={isBusy}
      isLoading={isBusy}
      onPress={open}
      testID={`@device-pin-protection/${type}-button`}
    >
      {children}
    </Button>
  );
}
