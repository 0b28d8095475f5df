import { selectDeviceModelWithFlagshipFallback } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { Box, Button, CenteredTitleHeader, TitleHeader, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelAnimation, DeviceImage } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { Screen } from '@velto-native/navigation';
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { PassphraseScreenHeader } from './PassphraseScreenHeader';

type WrapperProps = { title: ReactNode; subtitle: ReactNode; children?: ReactNode };

export const PassphraseContentScreenWrapper = ({ title, subtitle, children }: WrapperProps) => (
  <Screen header={<PassphraseScreenHeader />}>
    <VStack flex={1} marginTop="sp8" spacing="sp16">
      <TitleHeader title={title} subtitle={subtitle} titleVariant="headline-md" />
      {children}
    </VStack>
  </Screen>
);

/** The device shows the passphrase that was typed here. */
export const PassphraseConfirmOnKorvelScreenContent = () => (
  <VStack
    flex={1}
    alignItems="center"
    justifyContent="center"
    spacing="sp24"
    padding="sp8"
    testID="@passphrase/confirm-on-device"
  >
    <ConfirmOnKorvelAnimation />
    <CenteredTitleHeader
      titleVariant="headline-md"
      title={<Translation id="modulePassphrase.confirmOnDevice.title" />}
      subtitle={<Translation id="modulePassphrase.confirmOnDevice.description" />}
    />
  </VStack>
);

const PICTURE_SHARE = 0.36;

export function PassphraseEnterOnKorvelScreenContent({ onCancel }: { onCancel: () => void }) {
  const { height } = useWindowDimensions();
  return (
    <VStack flex={1} justifyContent="space-between" spacing="sp24">
      <Box flex={1} justifyContent="center">
        <DeviceImage
          deviceModel={useSelector(selectDeviceModelWithFlagshipFallback)}
          size="large"
          maxHeight={PICTURE_SHARE * height}
        />
      </Box>
      <Button
        intent="neutral"
        priority="secondary"
        onPress={onCancel}
        testID="@passphrase/cancel-on-device"
      >
        <Translation id="generic.buttons.cancel" />
      </Button>
    </VStack>
  );
}
