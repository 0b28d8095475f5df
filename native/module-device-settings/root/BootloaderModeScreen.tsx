import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { CenteredTitleHeader, Pictogram, RowsCard, VStack } from '@velto-native/atoms';
import { getNeededRelease, lacksFirmware } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, Screen, ScreenHeader } from '@velto-native/navigation';
import { DeviceSettingsItemCard, useOpenDeviceSetting, WipeDeviceCard } from './cards';

/** For a device whose firmware does not run: it can get firmware, and it can be wiped. */
export function BootloaderModeScreen() {
  const open = useOpenDeviceSetting();
  const device = useSelector(selectSelectedDevice);
  const isInstallationNeeded = getNeededRelease(device) !== undefined;
  const isWithout = !!device && lacksFirmware(device);
  return (
    <Screen header={<ScreenHeader />}>
      <VStack spacing="sp32" paddingTop="sp24">
        <VStack alignItems="center" spacing="sp24">
          <Pictogram variant="info" icon="cpu" />
          <CenteredTitleHeader
            titleVariant="headline-md"
            title={
              <Translation
                id={`moduleDeviceSettings.bootloader.${isWithout ? 'title' : 'startedTitle'}`}
              />
            }
            subtitle={
              <Translation
                id={`moduleDeviceSettings.bootloader.${isWithout ? 'missingSubtitle' : 'subtitle'}`}
              />
            }
          />
        </VStack>
        <RowsCard>
          {isInstallationNeeded && (
            <DeviceSettingsItemCard
              icon="cpu"
              title={<Translation id="moduleDeviceSettings.bootloader.install" />}
              subtitle={
                <Translation
                  id={`moduleDeviceSettings.bootloader.${isWithout ? 'installMissing' : 'installSubtitle'}`}
                />
              }
              onPress={open(DeviceSettingsStackRoutes.FirmwareUpdateStack)}
              testID="@bootloader/install"
            />
          )}
          <WipeDeviceCard />
        </RowsCard>
      </VStack>
    </Screen>
  );
}
