import { selectPhysicalDevicesGrouppedById, shouldDeviceBeRemembered } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { Card, Divider, HStack, Text, VStack } from '@velto-native/atoms';
import { ConnectionDot } from '@velto-native/device-manager';
import { DeviceModelIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { SettingsPage } from '../SettingsPage';
import { AutoEjectSwitch } from './AutoEjectSwitch';
import { WalletRow } from './WalletRow';

function DeviceCard({ wallets }: { wallets: readonly KorvelDevice[] }) {
  const [device] = wallets;
  if (!device || !shouldDeviceBeRemembered({ device })) return null;
  const { features, name, connected } = device;
  return (
    <Card noPadding testID={`@settings/device/${device.id}`}>
      <HStack padding="sp16" spacing="sp12" alignItems="center">
        {features?.internal_model && (
          <DeviceModelIcon deviceModel={features.internal_model} size="extraLarge" />
        )}
        <VStack flex={1}>
          <Text variant="body-md-strong">{features?.label || name}</Text>
          <HStack spacing="sp8" alignItems="center">
            <ConnectionDot isConnected={connected} />
            <Text variant="body-sm" color={connected ? 'contentBrand' : 'contentSecondary'}>
              <Translation
                id={`moduleSettings.viewOnly.${connected ? 'connected' : 'disconnected'}`}
              />
            </Text>
          </HStack>
        </VStack>
      </HStack>
      <Divider />
      {wallets.map((wallet) => (
        <WalletRow key={wallet.state?.staticSessionId} device={wallet} />
      ))}
    </Card>
  );
}

const DevicesManagement = () => (
  <VStack spacing="sp16">
    <AutoEjectSwitch />
    {useSelector(selectPhysicalDevicesGrouppedById).map((wallets) => (
      <DeviceCard key={wallets[0]?.id} wallets={wallets} />
    ))}
  </VStack>
);

export const SettingsAutoEjectScreen = () => (
  <SettingsPage
    title={<Translation id="moduleSettings.viewOnly.autoEject.title" />}
    subtitle={<Translation id="moduleSettings.viewOnly.autoEject.subtitle" />}
  >
    <DevicesManagement />
  </SettingsPage>
);
