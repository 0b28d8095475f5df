import { selectIsAnalyticsEnabled } from '@velto-common/analytics';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Card, TouchableSwitchRow } from '@velto-native/atoms';
import {
  BiometricsToggleResult,
  selectIsBiometricsEnabled,
  useBiometricsSettings,
} from '@velto-native/biometrics';
import { Translation } from '@velto-native/intl';
import { SettingsPage } from '../SettingsPage';

function ToggleLockCard() {
  const { toggleBiometricsOption } = useBiometricsSettings();
  const { analytics } = useServices(injectNativeAnalytics);
  const toggle = async () => {
    const result = await toggleBiometricsOption();
    const enabled = result === BiometricsToggleResult.Enabled;
    if (enabled || result === BiometricsToggleResult.Disabled)
      analytics.report({
        type: events.biometricsChangeEvent.name,
        payload: { enabled, origin: 'settingsToggle' },
      });
  };
  return (
    <Card>
      <TouchableSwitchRow
        icon="fingerprint"
        text={<Translation id="moduleSettings.privacy.lock.title" />}
        description={<Translation id="moduleSettings.privacy.lock.subtitle" />}
        isChecked={useSelector(selectIsBiometricsEnabled)}
        onChange={toggle}
        testID="@settings/lock"
      />
    </Card>
  );
}

function ToggleUsageDataCard() {
  const { analytics } = useServices(injectNativeAnalytics);
  return (
    <Card>
      <TouchableSwitchRow
        icon="trendUp"
        text={<Translation id="moduleSettings.privacy.usageData.title" />}
        description={<Translation id="moduleSettings.privacy.usageData.subtitle" />}
        isChecked={useSelector(selectIsAnalyticsEnabled)}
        onChange={(isAllowed) => (isAllowed ? analytics.enable() : analytics.disable())}
        testID="@settings/usage-data"
      />
    </Card>
  );
}

export const SettingsPrivacyScreen = () => (
  <SettingsPage title={<Translation id="moduleSettings.privacy.title" />}>
    <ToggleLockCard />
    <ToggleUsageDataCard />
  </SettingsPage>
);
