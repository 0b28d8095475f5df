import { Button, CenteredTitleHeader, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { openAppSettings } from './appSettings';

export const CameraPermissionError = () => (
  <VStack paddingTop="sp32" spacing="sp24" alignItems="center" testID="@qr-code/camera-denied">
    <CenteredTitleHeader
      title={<Translation id="qrCode.deniedWarning.title" />}
      subtitle={<Translation id="qrCode.deniedWarning.description" />}
    />
    {openAppSettings ? (
      <Button onPress={openAppSettings}>
        <Translation id="qrCode.deniedWarning.grantPermissionButton" />
      </Button>
    ) : (
      <Text variant="body-sm" color="contentSecondary" textAlign="center">
        <Translation id="qrCode.deniedWarning.browserHint" />
      </Text>
    )}
  </VStack>
);
