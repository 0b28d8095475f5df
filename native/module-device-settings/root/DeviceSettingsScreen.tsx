import {
  selectDeviceFirmwareVersion,
  selectIsDeviceInitialized,
  selectIsDeviceProtectedByPin,
  selectSelectedDevice,
  selectSelectedDeviceLabelOrName,
} from '@velto-common/device';
import { selectIsDeviceAuthenticityCheckSupported } from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import {
  ButtonPair,
  CardWithIconLayout,
  RowsCard,
  Text,
  TitledSection,
  VStack,
} from '@velto-native/atoms';
import { selectShouldFactoryResetBeVisible } from '@velto-native/device';
import { getNeededRelease } from '@velto-native/firmware';
import { Translation } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { BootloaderModeScreen } from './BootloaderModeScreen';
import {
  BackupAndPassphraseCard,
  DeviceAuthenticityCard,
  DeviceConnectionCard,
  DevicePinActionButton,
  DeviceSettingsItemCard,
  useOpenDeviceSetting,
  WipeDeviceCard,
} from './cards';
import { UnreadDeviceScreen } from './UnreadDeviceScreen';

function PinCard() {
  const hasPin = useSelector(selectIsDeviceProtectedByPin);
  return (
    <CardWithIconLayout icon="password" title={<Translation id="moduleDeviceSettings.pin.title" />}>
      <VStack spacing="sp16">
        <Text variant="body-sm" color="contentSecondary">
          <Translation id={`moduleDeviceSettings.pin.${hasPin ? 'isSet' : 'isMissing'}`} />
        </Text>
        {hasPin ? (
          <ButtonPair>
            <DevicePinActionButton
              type="change"
              buttonColorProps={{ intent: 'neutral', priority: 'secondary' }}
            >
              <Translation id="moduleDeviceSettings.pin.buttons.change" />
            </DevicePinActionButton>
            <DevicePinActionButton
              type="disable"
              buttonColorProps={{ intent: 'critical', priority: 'secondary' }}
            >
              <Translation id="moduleDeviceSettings.pin.buttons.disable" />
            </DevicePinActionButton>
          </ButtonPair>
        ) : (
          <DevicePinActionButton type="enable">
            <Translation id="moduleDeviceSettings.pin.buttons.enable" />
          </DevicePinActionButton>
        )}
      </VStack>
    </CardWithIconLayout>
  );
}

function GeneralSection() {
  const open = useOpenDeviceSetting();
  const name = useSelector(selectSelectedDeviceLabelOrName);
  const version = useSelector(selectDeviceFirmwareVersion);
  const isUpdateOffered = getNeededRelease(useSelector(selectSelectedDevice)) !== undefined;
  return (
    <TitledSection title={<Translation id="moduleDeviceSettings.sections.general" />}>
      <RowsCard>
        <DeviceSettingsItemCard
          icon="pencilSimple"
          title={<Translation id="moduleDeviceSettings.changeDeviceName.cardTitle" />}
          subtitle={name}
          onPress={open(DeviceSettingsStackRoutes.DeviceNameStack)}
          testID="@device-settings/name"
        />
        <DeviceSettingsItemCard
          icon="cpu"
          title={<Translation id="moduleDeviceSettings.firmware.title" />}
          subtitle={
            isUpdateOffered ? (
              <Translation id="moduleDeviceSettings.firmware.updateOffered" />
            ) : (
              version
            )
          }
          variant={isUpdateOffered ? 'primary' : 'normal'}
          onPress={open(DeviceSettingsStackRoutes.DeviceFirmware)}
          testID="@device-settings/firmware"
        />
        <DeviceConnectionCard />
      </RowsCard>
    </TitledSection>
  );
}

export function DeviceSettingsScreen() {
  const isInBootloader = useSelector(selectShouldFactoryResetBeVisible);
  const name = useSelector(selectSelectedDeviceLabelOrName);
  const hasWallet = useSelector(selectIsDeviceInitialized);
  const isProofSupported = useSelector(selectIsDeviceAuthenticityCheckSupported);
  const isRead = !!useSelector(selectSelectedDevice)?.features;
  if (isInBootloader) return <BootloaderModeScreen />;
  if (!isRead) return <UnreadDeviceScreen />;
  return (
    <Screen
      header={
        <DynamicScreenHeader title={name ?? <Translation id="deviceManager.unknownDevice" />} />
      }
    >
      <VStack spacing="sp32">
        <GeneralSection />
        <TitledSection title={<Translation id="moduleDeviceSettings.sections.security" />}>
          {hasWallet && <PinCard />}
          <RowsCard>
            {hasWallet && <BackupAndPassphraseCard />}
            {isProofSupported && <DeviceAuthenticityCard />}
          </RowsCard>
        </TitledSection>
        <TitledSection title={<Translation id="moduleDeviceSettings.sections.danger" />}>
          <RowsCard>
            <WipeDeviceCard />
          </RowsCard>
        </TitledSection>
      </VStack>
    </Screen>
  );
}
