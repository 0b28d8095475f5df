/*
 * Puts the developer cards in one column under a translated header. The cards take no props and
 * fetch what they need through their own hooks, so their order here is simply the order on screen.
 */
import { VStack } from '@velto-native/atoms';
import { isDevelopOrDebugEnv } from '@velto-native/config';
import { Translation } from '@velto-native/intl';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { AppsEmbeddingCard, ComponentDemoCard, FeatureFlagsCard, InfoCard } from './buildCards';
import { DangerZoneCard, DebuggingCard } from './dangerCards';
import { VeltoSyncQuotaManager, VeltoSyncRelaySettings } from './labelsCards';
import { EarnCard, TradingCard } from './serviceCards';
import { AnalyticsLogging, FirmwareSourceCard, MessageSystemCard } from './sourceCards';

/**
 * The component demo and the apps embedding showcase appear in develop or debug environments only.
 * DebuggingCard makes the same check inside for its toggles, so its Sentry button stays available
 * elsewhere.
 */
export const DevUtilsScreen = () => (
  <Screen
    header={
      <DynamicScreenHeader
        title={<Translation id="moduleSettings.items.features.devUtils.title" />}
        subtitle={<Translation id="moduleSettings.items.features.devUtils.subtitle" />}
      />
    }
  >
    <VStack spacing="sp16">
      <InfoCard />
      {isDevelopOrDebugEnv() && <ComponentDemoCard />}
      <FeatureFlagsCard />
      <AnalyticsLogging />
      <TradingCard />
      <EarnCard />
      <MessageSystemCard />
      {isDevelopOrDebugEnv() && <AppsEmbeddingCard />}
      <FirmwareSourceCard />
      <VeltoSyncRelaySettings />
      <VeltoSyncQuotaManager />
      <DebuggingCard />
      <DangerZoneCard />
    </VStack>
  </Screen>
);
