/*
 * Shows which build is running, opens two showcase screens and switches feature flags. The build
 * facts can be copied by a press, and the showcases are routes of the root stack. Flag rows are
 * generated from FeatureFlag itself, with labels and defaults looked up by flag.
 */
import { getCommitHash, getVeltoVersion } from '@korvel/env-utils';
import { useNavigation } from '@react-navigation/native';
import { selectAnalyticsInstanceId } from '@velto-common/analytics';
import { useSelector } from '@velto-common/redux-utils';
import { Button, PressableOpacity, Text, VStack } from '@velto-native/atoms';
import {
  FeatureFlag,
  featureFlagsInitialState,
  getEnv,
  useFeatureFlag,
  useToggleFeatureFlag,
} from '@velto-native/config';
import { useCopyToClipboard } from '@velto-native/forms';
import { RootStackRoutes } from '@velto-native/navigation';
import { DevCard, DevCheckBoxListItem } from './DevCard';

/**
 * A press copies the subtitle exactly as displayed, without the title. With no instance ID, for
 * example, the clipboard gets 'N/A'.
 */
function InfoRow({ title, subtitle }: { title: string; subtitle: string }) {
  const copy = useCopyToClipboard();
  return (
    <PressableOpacity accessibilityRole="button" onPress={() => copy(subtitle)}>
      <VStack spacing="sp2">
        <Text variant="body-md-strong">{title}</Text>
        <Text variant="body-sm" color="contentSecondary">
          {subtitle}
        </Text>
      </VStack>
    </PressableOpacity>
  );
}

/**
 * The commit falls back on an empty string too, because of the || operator, while the instance ID
 * falls back on null or undefined only.
 */
export const InfoCard = () => (
  <DevCard>
    <InfoRow
      title="Build version"
      subtitle={`${getEnv()}-${getVeltoVersion()}, commit ${getCommitHash() || 'N/A in debug build'}`}
    />
    <InfoRow title="Instance ID" subtitle={useSelector(selectAnalyticsInstanceId) ?? 'N/A'} />
  </DevCard>
);

export function ComponentDemoCard() {
  const navigation = useNavigation();
  return (
    <DevCard title="Component Demo">
      <Button onPress={() => navigation.navigate(RootStackRoutes.ComponentGallery)}>
        See Component Demo
      </Button>
    </DevCard>
  );
}

export function AppsEmbeddingCard() {
  const navigation = useNavigation();
  return (
    <DevCard
      title="Apps embedding"
      subtitle="Playground for testing embedded apps and later on dApps."
    >
      <Button
        onPress={() => navigation.navigate(RootStackRoutes.AppsEmbedding)}
        testID="@dev-utils/apps-embedding/open"
      >
        Open showcase
      </Button>
    </DevCard>
  );
}

/**
 * Record over FeatureFlag makes the compiler ask for a label as soon as a flag is added.
 */
const flagLabels: Record<FeatureFlag, string> = {
  [FeatureFlag.AreDebugOnlyNetworksEnabled]: '🧪 Debug only networks',
  [FeatureFlag.AreExperimentalOnlyNetworksEnabled]: '🧪 Experimental only networks',
  [FeatureFlag.IsDebugKeysAllowed]: 'Device Auth Check Debug Keys',
  [FeatureFlag.IsTradingDebugEnabled]: '💰 Trading Debug Mode',
  [FeatureFlag.IsQg40BackupEnabled]: 'QG40 Backup',
};

/**
 * One component per flag keeps the two hooks at the top level of a component. The brackets show
 * the initial value and the box the current one, so a title ending in [false] beside a ticked box
 * means the flag was changed.
 */
const FlagRow = ({ flag }: { flag: FeatureFlag }) => (
  <DevCheckBoxListItem
    title={`${flagLabels[flag]} [${featureFlagsInitialState[flag]}]`}
    isChecked={useFeatureFlag(flag)}
    onPress={useToggleFeatureFlag(flag)}
  />
);

export const FeatureFlagsCard = () => (
  <DevCard title="Feature Flags [default value]">
    {Object.values(FeatureFlag).map((flag) => (
      <FlagRow key={flag} flag={flag} />
    ))}
  </DevCard>
);
