// The screens that other rooms are still to bring, and what lies over them.
import { Box, PictogramTitleHeader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { AppTabsRoutes, Screen } from '@velto-native/navigation';

const MissingScreen = () => (
  <Screen>
    <Box flex={1} justifyContent="center">
      <PictogramTitleHeader
        variant="info"
        title={<Translation id="appShell.missingScreen.title" />}
        subtitle={<Translation id="appShell.missingScreen.subtitle" />}
      />
    </Box>
  </Screen>
);
export const standInTabs = {
  [AppTabsRoutes.Trading]: MissingScreen,
  [AppTabsRoutes.EarnStack]: MissingScreen,
};
