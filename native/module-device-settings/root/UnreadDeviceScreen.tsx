import { Button, CenteredTitleHeader, Pictogram, VStack } from '@velto-native/atoms';
import { useAskDevice } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';

/** For a device that is locked or has not let this phone in: nothing is known that could be set. */
export function UnreadDeviceScreen() {
  const askDevice = useAskDevice();
  return (
    <Screen
      header={<ScreenHeader />}
      footer={
        <Button
          onPress={() => askDevice((connect, device) => connect.getFeatures({ device }))}
          testID="@device-settings/read"
        >
          <Translation id="generic.buttons.continue" />
        </Button>
      }
    >
      <VStack flex={1} alignItems="center" justifyContent="center" spacing="sp24">
        <Pictogram variant="info" icon="password" />
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceSettings.unread.title" />}
          subtitle={<Translation id="moduleDeviceSettings.unread.subtitle" />}
        />
      </VStack>
    </Screen>
  );
}
