import { getVeltoVersion } from '@korvel/env-utils';
import { selectHasOnlyEmptyPortfolioTracker } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { CompactCardWithIconLayout, Text, VStack } from '@velto-native/atoms';
import { selectAreGetKorvelPromoBannersDisabled } from '@velto-native/banners';
import { DeviceManagerScreenHeader } from '@velto-native/device-manager';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useGetKorvelEshopCta } from '@velto-native/link';
import { Screen } from '@velto-native/navigation';
import { ConnectionSettings, FeaturesSettings, GeneralSettings } from './sections';

/** For who has no device yet. */
const GetKorvelCard = () => (
  <CompactCardWithIconLayout
    icon="korvelZenta7"
    variant="primary"
    title={<Translation id="moduleSettings.getKorvel.title" />}
    subtitle={<Translation id="moduleSettings.getKorvel.subtitle" />}
    onPress={useGetKorvelEshopCta('settings')}
    testID="@settings/get-korvel"
  />
);

function AppTitleAndVersion() {
  const version = getVeltoVersion();
  return (
    <VStack alignItems="center" spacing="sp4" marginBottom="sp24">
      <Icon name="korvelLogo" size="large" color="contentSecondary" />
      <Text variant="body-sm-strong" color="contentSecondary">
        <Translation id="generic.korvelVelto" />
      </Text>
      {version !== '' && (
        <Text variant="body-sm" color="contentSecondary">
          {version}
        </Text>
      )}
    </VStack>
  );
}

export function SettingsScreen() {
  const hasNoDevice = useSelector(selectHasOnlyEmptyPortfolioTracker);
  const isShopDisabled = useSelector(selectAreGetKorvelPromoBannersDisabled);
  return (
    <Screen header={<DeviceManagerScreenHeader />}>
      <VStack spacing="sp40">
        {hasNoDevice && !isShopDisabled && <GetKorvelCard />}
        <GeneralSettings />
        <FeaturesSettings />
        <ConnectionSettings />
        <AppTitleAndVersion />
      </VStack>
    </Screen>
  );
}
