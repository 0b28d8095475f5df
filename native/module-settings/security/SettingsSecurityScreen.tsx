import { selectIsMevProtectionSettingsVisible } from '@velto-common/mev';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { getNetworksWithMevProtection } from '@velto-common/wallet-config';
import { selectIsMevProtectionEnabled, setMevProtection } from '@velto-common/wallet-settings';
import { Card, CompactCardWithIconLayout, TouchableSwitchRow } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { SettingsStackRoutes } from '@velto-native/navigation';
import { useState } from 'react';
import { SettingsPage } from '../SettingsPage';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';

function ToggleMevProtectionCard() {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const [supportedNetworks] = useState(getNetworksWithMevProtection);
  return (
    <Card>
      <TouchableSwitchRow
        icon="shieldCheckered"
        text={<Translation id="moduleSettings.security.mevProtection.title" />}
        description={<Translation id="moduleSettings.security.mevProtection.subtitle" />}
        additionalInfo={
          <Translation id="moduleSettings.availableOn" values={{ supportedNetworks }} />
        }
        accessibilityLabel={translate('moduleSettings.switchLabels.mevProtection')}
        isChecked={useSelector(selectIsMevProtectionEnabled)}
        onChange={(isEnabled) => dispatch(setMevProtection(isEnabled))}
      />
    </Card>
  );
}

function DustPhishingThresholdCard() {
  const navigateTo = useSettingsNavigateTo();
  return (
    <CompactCardWithIconLayout
      icon="detective"
      title={<Translation id="moduleSettings.security.dustPhishing.title" />}
      subtitle={<Translation id="moduleSettings.security.dustPhishing.subtitle" />}
      onPress={() => navigateTo(SettingsStackRoutes.SettingsDustPhishing)}
      testID="@settings/dust-phishing"
    />
  );
}

export const SettingsSecurityScreen = () => (
  <SettingsPage title={<Translation id="moduleSettings.security.title" />}>
    {useSelector(selectIsMevProtectionSettingsVisible) && <ToggleMevProtectionCard />}
    <DustPhishingThresholdCard />
  </SettingsPage>
);
