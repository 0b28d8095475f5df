import { useNavigation } from '@react-navigation/native';
import { selectConnectAppPermissions } from '@velto-common/connect-popup';
import { selectPhysicalDevicesGrouppedById } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  selectIsVeltoSyncEnabled,
  selectIsVeltoSyncFeatureAvailable,
} from '@velto-common/velto-sync';
import { getNetwork } from '@velto-common/wallet-config';
import {
  selectBaseCurrency,
  selectEnabledNetworks,
  selectIsDeviceAutoEjectEnabled,
} from '@velto-common/wallet-settings';
import { selectSessions } from '@velto-common/walletconnect';
import { CompactCardWithIconLayout, RowsCard, TitledSection } from '@velto-native/atoms';
import { selectIsBiometricsEnabled } from '@velto-native/biometrics';
import {
  LANGUAGES,
  selectSupportedLanguageLocale,
  Translation,
  type TranslationKey,
  useIntl,
  useOpenList,
} from '@velto-native/intl';
import { RootStackRoutes, SettingsStackRoutes } from '@velto-native/navigation';
import { isDevUtilsEnabledAtom } from '@velto-native/storage';
import { useAtomValue } from 'jotai';
import type { ComponentProps, ReactNode } from 'react';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';
import { PaymentRequestsSwitch } from './PaymentRequestsSwitch';
import { TradingSettingsCard } from './TradingSettingsCard';

/** One entry of the settings' root. */
export const AppSettingsCardWithIconLayout = (
  props: ComponentProps<typeof CompactCardWithIconLayout>,
) => <CompactCardWithIconLayout {...props} />;

type EntryProps = Pick<ComponentProps<typeof CompactCardWithIconLayout>, 'icon'> & {
  route: Parameters<ReturnType<typeof useSettingsNavigateTo>>[0];
  title: TranslationKey;
  /** What is set. */
  subtitle?: ReactNode;
};

function Entry({ icon, route, title, subtitle }: EntryProps) {
  const navigateTo = useSettingsNavigateTo();
  return (
    <AppSettingsCardWithIconLayout
      noShadow
      icon={icon}
      title={<Translation id={title} />}
      subtitle={subtitle}
      onPress={() => navigateTo(route)}
      testID={`@settings/${route}`}
    />
  );
}

const MOST_NAMES = 2;

/** The first names, and how many there are besides. */
function EnabledNetworkNames() {
  const { formatList } = useIntl();
  const openList = useOpenList();
  const names = useSelector(selectEnabledNetworks).map((symbol) => getNetwork(symbol).name);
  if (!names.length) return <Translation id="moduleSettings.items.general.networks.none" />;
  if (names.length <= MOST_NAMES + 1) return formatList(names);
  return (
    <Translation
      id="moduleSettings.items.general.networks.more"
      values={{
        networks: formatList(names.slice(0, MOST_NAMES), openList),
        count: names.length - MOST_NAMES,
      }}
    />
  );
}

const Preferences = () =>
  [
    LANGUAGES[useSelector(selectSupportedLanguageLocale)].name,
    useSelector(selectBaseCurrency).toUpperCase(),
  ].join(', ');

export const GeneralSettings = () => (
  <TitledSection title={<Translation id="moduleSettings.items.general.title" />}>
    <RowsCard>
      <Entry
        icon="sliders"
        route={SettingsStackRoutes.SettingsPreferences}
        title="moduleSettings.preferences.title"
        subtitle={<Preferences />}
      />
      <Entry
        icon="coins"
        route={SettingsStackRoutes.SettingsNetworks}
        title="moduleSettings.items.general.networks.title"
        subtitle={<EnabledNetworkNames />}
      />
      <TradingSettingsCard />
      <Entry
        icon="fingerprint"
        route={SettingsStackRoutes.SettingsPrivacy}
        title="moduleSettings.privacy.title"
        subtitle={
          <Translation
            id={`moduleSettings.privacy.lock.${useSelector(selectIsBiometricsEnabled) ? 'isOn' : 'isOff'}`}
          />
        }
      />
      <Entry
        icon="shieldCheck"
        route={SettingsStackRoutes.SettingsSecurity}
        title="moduleSettings.security.title"
        subtitle={<Translation id="moduleSettings.security.summary" />}
      />
      <Entry
        icon="lifebuoy"
        route={SettingsStackRoutes.SettingsSupport}
        title="moduleSettings.items.general.support.title"
        subtitle={<Translation id="moduleSettings.items.general.support.subtitle" />}
      />
    </RowsCard>
  </TitledSection>
);

function KeptWallets() {
  const isAutoEjectEnabled = useSelector(selectIsDeviceAutoEjectEnabled);
  const count = useSelector(selectPhysicalDevicesGrouppedById)
    .flat()
    .filter(({ remember }) => remember).length;
  return (
    <Translation
      id={`moduleSettings.viewOnly.${isAutoEjectEnabled ? 'summaryAutoEject' : 'summary'}`}
      values={{ count }}
    />
  );
}

const LabelsState = () => (
  <Translation
    id={`moduleSettings.items.features.veltoSync.${useSelector(selectIsVeltoSyncEnabled) ? 'isOn' : 'isOff'}`}
  />
);

export const FeaturesSettings = () => (
  <TitledSection title={<Translation id="moduleSettings.items.features.title" />}>
    <RowsCard>
      <Entry
        icon="eye"
        route={SettingsStackRoutes.SettingsAutoEject}
        title="moduleSettings.viewOnly.autoEject.title"
        subtitle={<KeptWallets />}
      />
      {useSelector(selectIsVeltoSyncFeatureAvailable) && (
        <Entry
          icon="arrowsClockwise"
          route={SettingsStackRoutes.SettingsVeltoSync}
          title="moduleSettings.items.features.veltoSync.title"
          subtitle={<LabelsState />}
        />
      )}
      <PaymentRequestsSwitch />
      {useAtomValue(isDevUtilsEnabledAtom) && (
        <Entry
          icon="puzzlePiece"
          route={SettingsStackRoutes.SettingsDevUtils}
          title="moduleSettings.items.features.devUtils.title"
          subtitle={<Translation id="moduleSettings.items.features.devUtils.subtitle" />}
        />
      )}
    </RowsCard>
  </TitledSection>
);

/** Other apps that ask without being asked back. */
function ConnectedApps() {
  const navigation = useNavigation();
  const count = useSelector(selectConnectAppPermissions).length;
  return (
    <AppSettingsCardWithIconLayout
      noShadow
      icon="plugs"
      title={<Translation id="moduleConnectPopup.korvelConnect.title" />}
      subtitle={<Translation id="moduleSettings.items.connection.apps" values={{ count }} />}
      onPress={() => navigation.navigate(RootStackRoutes.ConnectPermissions)}
      testID="@settings/connected-apps"
    />
  );
}

/** Sites that ask through WalletConnect. */
function ConnectedSites() {
  const navigation = useNavigation();
  const count = useSelector(selectSessions).length;
  return (
    <AppSettingsCardWithIconLayout
      noShadow
      icon="walletConnect"
      title={<Translation id="moduleConnectPopup.walletConnect.title" />}
      subtitle={<Translation id="moduleSettings.items.connection.sites" values={{ count }} />}
      onPress={() => navigation.navigate(RootStackRoutes.WalletConnectPair)}
      testID="@settings/walletconnect"
    />
  );
}

export const ConnectionSettings = () => (
  <TitledSection title={<Translation id="moduleSettings.items.connection.title" />}>
    <RowsCard>
      <Entry
        icon="plugsConnected"
        route={SettingsStackRoutes.SettingsAdvanced}
        title="moduleSettings.advanced.title"
        subtitle={<Translation id="moduleSettings.advanced.summary" />}
      />
      <ConnectedApps />
      <ConnectedSites />
    </RowsCard>
  </TitledSection>
);
