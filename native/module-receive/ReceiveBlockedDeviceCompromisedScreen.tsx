import { Box, PictogramTitleHeader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';

/** In place of every screen with an address. */
export const ReceiveBlockedDeviceCompromisedScreen = () => (
  <Screen header={<ScreenHeader closeActionType="back" />}>
    <Box flex={1} justifyContent="center" testID="@receive/blocked">
      <PictogramTitleHeader
        variant="critical"
        titleVariant="headline-sm"
        title={<Translation id="moduleReceive.deviceCompromisedScreen.title" />}
      />
    </Box>
  </Screen>
);
