import { AnimatedView } from '@velto-native/atoms';
import { CoinEnablingForm } from '@velto-native/coin-enabling';
import { Translation } from '@velto-native/intl';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { LinearTransition } from 'react-native-reanimated';

export const SettingsNetworksScreen = () => (
  <Screen
    header={
      <DynamicScreenHeader
        title={<Translation id="moduleSettings.networks.title" />}
        subtitle={<Translation id="moduleSettings.networks.subtitle" />}
      />
    }
  >
    <AnimatedView layout={LinearTransition} style={{ flex: 1 }}>
      <CoinEnablingForm />
    </AnimatedView>
  </Screen>
);
