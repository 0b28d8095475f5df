import { VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { ToggleVeltoSyncCard } from './ToggleVeltoSyncCard';
import { VeltoSyncRelayUrlCard } from './VeltoSyncRelayUrlCard';

export const SettingsVeltoSyncScreen = () => (
  <Screen
    header={
      <DynamicScreenHeader
        title={<Translation id="moduleSettings.items.features.veltoSync.title" />}
        subtitle={<Translation id="moduleSettings.items.features.veltoSync.screenSubtitle" />}
      />
    }
  >
    <VStack spacing="sp16">
      <ToggleVeltoSyncCard />
      <VeltoSyncRelayUrlCard />
    </VStack>
  </Screen>
);
