import { Box, Loader } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';

type BusyScreenProps = { id: TranslationKey; testID?: string };

export const BusyScreen = ({ id, testID }: BusyScreenProps) => (
  <Screen isScrollable={false} header={<ScreenHeader closeActionType="close" />}>
    <Box flex={1} alignItems="center" justifyContent="center" testID={testID}>
      <Loader title={<Translation id={id} />} />
    </Box>
  </Screen>
);
