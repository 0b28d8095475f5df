/*
 * Shows the trading location settings in their onboarding context and passes the buttons the
 * callback that ends onboarding, to be used as their afterPress.
 */
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { OnboardingButtons, TradingLocationSettings } from '@velto-native/trading-residence';
import { useExitOnboardingFlow } from './useExitOnboardingFlow';

export function TradingLocationScreen() {
  const exitOnboardingFlow = useExitOnboardingFlow();
  return (
    <Screen header={<ScreenHeader />}>
      <TradingLocationSettings context="onboarding">
        <OnboardingButtons afterPress={exitOnboardingFlow} />
      </TradingLocationSettings>
    </Screen>
  );
}
