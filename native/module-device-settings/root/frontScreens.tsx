// Screens that lead into what the device is asked for.
import {
  selectIsDeviceBackupRequired,
  selectIsDeviceProtectedByPassphrase,
  selectIsKhpDevice,
} from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  Button,
  Card,
  CardWithIconLayout,
  IconList,
  IconListTextItem,
  PressableCardWithIconLayout,
  Text,
  TouchableSwitchRow,
  VStack,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { selectCanCheckBackup, useNavigateToCheckBackup } from '../checkBackup/checkBackup';
import { useDeviceAutoConnect } from '../flows/autoConnect';
import { useOpenDeviceSetting } from './cards';

function AutoConnectCard() {
  const { translate } = useTranslate();
  const { isAutoConnectEnabled, toggleAutoConnect } = useDeviceAutoConnect();
  return (
    <Card>
      <TouchableSwitchRow
        icon="korvelZenta5"
        accessibilityLabel={translate('moduleSettings.switchLabels.autoConnect')}
        text={<Translation id="moduleDeviceSettings.autoConnect.title" />}
        description={<Translation id="moduleDeviceSettings.autoConnect.description" />}
        isChecked={isAutoConnectEnabled}
        onChange={toggleAutoConnect}
        testID="@device-settings/auto-connect"
      />
    </Card>
  );
}

export function DeviceConnectionScreen() {
  const open = useOpenDeviceSetting();
  const isKhpDevice = useSelector(selectIsKhpDevice);
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="moduleDeviceSettings.connection.title" />}
          closeActionType="back"
        />
      }
    >
      <VStack spacing="sp16">
        {isKhpDevice && <AutoConnectCard />}
        <PressableCardWithIconLayout
          icon="linkBreak"
          title={<Translation id="moduleDeviceSettings.forgetDevice.title" />}
          description={<Translation id="moduleDeviceSettings.forgetDevice.description" />}
          onPress={open(DeviceSettingsStackRoutes.ForgetDevice)}
          testID="@device-settings/forget"
        />
      </VStack>
    </Screen>
  );
}

function CheckBackupCard() {
  const { navigateToCheckBackup } = useNavigateToCheckBackup();
  return (
    <CardWithIconLayout
      icon="korvelBackup"
      title={<Translation id="moduleDeviceSettings.checkBackup.title" />}
    >
      <VStack spacing="sp16">
        <Text variant="body-sm" color="contentSecondary">
          <Translation id="moduleDeviceSettings.checkBackup.subtitle" />
        </Text>
        <Button
          size="medium"
          intent="neutral"
          priority="secondary"
          onPress={navigateToCheckBackup}
          testID="@device-check-backup/redirectToDeviceCheckBackupScreen"
        >
          <Translation id="moduleDeviceSettings.checkBackup.title" />
        </Button>
      </VStack>
    </CardWithIconLayout>
  );
}

/** For a wallet that has none yet: until then there is nothing to check. */
function MakeBackupCard() {
  const open = useOpenDeviceSetting();
  return (
    <CardWithIconLayout
      icon="korvelBackup"
      title={<Translation id="moduleDeviceSettings.makeBackup.title" />}
    >
      <VStack spacing="sp16">
        <Text variant="body-sm" color="contentSecondary">
          <Translation id="moduleDeviceOnboarding.backupNotSetSheet.subtitle" />
        </Text>
        <Button
          size="medium"
          onPress={open(DeviceSettingsStackRoutes.DeviceMakeBackupStack)}
          testID="@device-settings/make-backup"
        >
          <Translation id="moduleDeviceOnboarding.backupNotSetSheet.backUpButton" />
        </Button>
      </VStack>
    </CardWithIconLayout>
  );
}

/** The switch shows what the device says: only its answer moves it. */
function PassphraseCard() {
  const { translate } = useTranslate();
  const open = useOpenDeviceSetting();
  return (
    <Card>
      <TouchableSwitchRow
        icon="password"
        accessibilityLabel={translate('moduleSettings.switchLabels.passphrase')}
        text={<Translation id="moduleDeviceSettings.passphrase.title" />}
        description={<Translation id="moduleDeviceSettings.passphrase.description" />}
        isChecked={useSelector(selectIsDeviceProtectedByPassphrase)}
        onChange={open(DeviceSettingsStackRoutes.DevicePassphraseStack)}
        testID="@device-passphrase/passphrase"
      />
    </Card>
  );
}

export function BackupAndPassphraseScreen() {
  const canCheckBackup = useSelector(selectCanCheckBackup);
  const isBackupMissing = useSelector(selectIsDeviceBackupRequired);
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="moduleDeviceSettings.backupAndPassphrase.title" />}
        />
      }
    >
      <VStack spacing="sp16">
        {isBackupMissing && <MakeBackupCard />}
        {canCheckBackup && <CheckBackupCard />}
        <PassphraseCard />
      </VStack>
    </Screen>
  );
}

export function DeviceAuthenticityScreen() {
  const open = useOpenDeviceSetting();
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="moduleDeviceSettings.authenticity.title" />}
          subtitle={<Translation id="moduleDeviceSettings.authenticity.subtitle" />}
        />
      }
      footer={
        <Button
          onPress={open(DeviceSettingsStackRoutes.DeviceAuthenticityStack)}
          testID="@device-authenticity/check-button"
        >
          <Translation id="moduleDeviceSettings.authenticity.info.letsDoItButton" />
        </Button>
      }
    >
      <IconList textVariant="body-md-strong">
        <IconListTextItem icon="cpu">
          <Translation id="moduleDeviceSettings.authenticity.info.item1" />
        </IconListTextItem>
        <IconListTextItem icon="check">
          <Translation id="moduleDeviceSettings.authenticity.info.item2" />
        </IconListTextItem>
      </IconList>
    </Screen>
  );
}
