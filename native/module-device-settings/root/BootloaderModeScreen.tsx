import { CenteredTitleHeader, Pictogram, RowsCard, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, Screen, ScreenHeader } from '@velto-native/navigation';
import { DeviceSettingsItemCard, useOpenDeviceSetting, WipeDeviceCard } from './cards';

/** For a device whose firmware does not run: it can get firmware, and it can be wiped. */
export function BootloaderModeScreen() {
  const open = useOpenDeviceSetting();
  return (
    <Screen header={<ScreenHeader />}>
      <VStack spacing="sp32" paddingTop="sp24">
        <VStack alignItems="center" spacing="sp24">
          <Pictogram variant="info" icon="cpu" />
          <CenteredTitleHeader
            titleVariant="headline-md"
            title={<Translation id="moduleDeviceSettings.bootloader.title" />}
            subtitle={<Translation id="moduleDeviceSettings.bootloader.subtitle" />}
          />
        </VStack>
        <RowsCard>
          <DeviceSettingsItemCard
            icon="cpu"
            title={<Translation id="moduleDeviceSettings.bootloader.install" />}
            subtitle={<Translation id="moduleDeviceSettings.bootloader.installSubtitle" />}
            onPress={open(DeviceSettingsStackRoutes.FirmwareUpdateStack)}
            testID="@bootloader/install"
          />
          <WipeDeviceCard />
        </RowsCard>
      </VStack>
    </Screen>
  );
}
