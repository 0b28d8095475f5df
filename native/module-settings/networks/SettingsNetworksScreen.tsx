import { useServices } from '@velto-common/redux-utils';
import { useScreenHeaderSearch } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { AnimatedView } from '@velto-native/atoms';
import { CoinEnablingForm } from '@velto-native/coin-enabling';
import { Translation } from '@velto-native/intl';
import { Screen } from '@velto-native/navigation';
import { LinearTransition } from 'react-native-reanimated';

export function SettingsNetworksScreen() {
  const { analytics } = useServices(injectNativeAnalytics);
  const { header, searchQuery } = useScreenHeaderSearch({
    title: <Translation id="moduleSettings.networks.title" />,
    subtitle: <Translation id="moduleSettings.networks.subtitle" />,
    onSearchUsed: () =>
      analytics.report({
        type: events.settingsNetworkSearchUsedEvent.name,
        payload: { platform: 'mobile', origin: 'network-settings' },
      }),
  });
  return (
    <Screen header={header}>
      <AnimatedView layout={LinearTransition} style={{ flex: 1 }}>
        <CoinEnablingForm searchQuery={searchQuery} />
      </AnimatedView>
    </Screen>
  );
}
