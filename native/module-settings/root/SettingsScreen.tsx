import { VStack } from '@velto-native/atoms';
import { Screen } from '@velto-native/navigation';
import { GeneralSettings } from './sections';

export const SettingsScreen = () => (
  <Screen>
    <VStack spacing="sp40" paddingTop="sp16">
      <GeneralSettings />
    </VStack>
  </Screen>
);
