import { useNavigation } from '@react-navigation/native';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { OnboardingButtons, TradingLocationSettings } from './TradingLocationSettings';

/** In the settings. */
export const SettingsTradingLocationScreen = () => (
  <Screen header={<ScreenHeader closeActionType="back" />}>
    <TradingLocationSettings context="settings" />
  </Screen>
);

/** For whoever has used the app since before it asked. */
export function TradingLocationModalScreen() {
  const navigation = useNavigation();
  return (
    <Screen header={<ScreenHeader />}>
      <TradingLocationSettings context="onboarding">
        <OnboardingButtons afterPress={navigation.goBack} />
      </TradingLocationSettings>
    </Screen>
  );
}
