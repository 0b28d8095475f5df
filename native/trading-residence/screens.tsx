import { useNavigation } from '@react-navigation/native';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { OnboardingButtons, TradingLocationSettings } from './TradingLocationSettings';

export const SettingsTradingLocationScreen = () => (
  <Screen header={<ScreenHeader closeActionType="back" />}>
    <TradingLocationSettings context="settings" />
  </Screen>
);

/** People who have used the app since before it asked get the question in a window of its own. */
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
