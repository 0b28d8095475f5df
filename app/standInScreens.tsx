// The screens that other rooms are still to bring, and what lies over them.
import { useToast } from '@velto-native/alerts';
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
const nothing = () => null;

function useBiometricsSettings() {
  const { showToast } = useToast();
  const toggleBiometricsOption = async () =>
    showToast({ intent: 'info', message: <Translation id="appShell.missingScreen.subtitle" /> });
  return { toggleBiometricsOption };
}

export const standInTabs = {
  [AppTabsRoutes.Trading]: MissingScreen,
  [AppTabsRoutes.EarnStack]: MissingScreen,
};

export const standInParts = {
  BiometricsModalRenderer: nothing,
  useBiometricsSettings,
};
