import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { CompactCardWithIconLayout, RowsCard, TitledSection } from '@velto-native/atoms';
import { Translation, useIntl } from '@velto-native/intl';
import { SettingsStackRoutes } from '@velto-native/navigation';
import type { ComponentProps } from 'react';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';

type EntryProps = ComponentProps<typeof CompactCardWithIconLayout>;

/** One entry of the settings' root. */
export const AppSettingsCardWithIconLayout = (props: EntryProps) => (
  <CompactCardWithIconLayout {...props} />
);

const MOST_NAMES = 2;

/** The first names, and how many there are besides. */
function EnabledNetworkNames() {
  const { formatList } = useIntl();
  const names = useSelector(selectEnabledNetworks).map((symbol) => getNetwork(symbol).name);
  if (!names.length) return <Translation id="moduleSettings.items.general.networks.none" />;
  if (names.length <= MOST_NAMES + 1) return formatList(names);
  return (
    <Translation
      id="moduleSettings.items.general.networks.more"
      values={{
        networks: formatList(names.slice(0, MOST_NAMES), { type: 'unit' }),
        count: names.length - MOST_NAMES,
      }}
    />
  );
}

export function GeneralSettings() {
  const navigateTo = useSettingsNavigateTo();
  return (
    <TitledSection title={<Translation id="moduleSettings.items.general.title" />}>
      <RowsCard>
        <AppSettingsCardWithIconLayout
          noShadow
          icon="coins"
          title={<Translation id="moduleSettings.items.general.networks.title" />}
          subtitle={<EnabledNetworkNames />}
          onPress={() => navigateTo(SettingsStackRoutes.SettingsNetworks)}
          testID="@settings/networks"
        />
      </RowsCard>
    </TitledSection>
  );
}
