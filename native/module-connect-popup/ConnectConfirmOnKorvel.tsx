import { TitleHeader, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelAnimation } from '@velto-native/device';
import { Translation } from '@velto-native/intl';

/** The device waits for its user. */
export const ConnectConfirmOnKorvel = () => (
  <VStack alignItems="center" spacing="sp24">
    <ConfirmOnKorvelAnimation />
    <TitleHeader
      textAlign="center"
      title={<Translation id="device.continueOnKorvel.title" />}
      subtitle={<Translation id="device.continueOnKorvel.subtitle" />}
    />
  </VStack>
);
