import { useAlert } from '@velto-native/alerts';
import { CenteredTitleHeader, Pictogram, VStack } from '@velto-native/atoms';
import { ContinueOnKorvelScreenContent, useAskDevice } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import {
  ChoiceFooter,
  Screen,
  ScreenHeader,
  useInterceptNativeNavigation,
} from '@velto-native/navigation';
import { useState } from 'react';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import { useOnDeviceOnboardingFinishedNavigation } from './finishing';

/** The PIN is chosen on the device: this phone doesn't learn it. */
export function CreatePinScreen() {
  useInterceptNativeNavigation();
  const askDevice = useAskDevice();
  const { showAlert } = useAlert();
  const [isAsking, setIsAsking] = useState(false);
  const { onDeviceOnboardingFinishedNavigation: finish } =
    useOnDeviceOnboardingFinishedNavigation();
  const setPin = async () => {
    setIsAsking(true);
    const answer = await askDevice((connect, device) => connect.changePin({ device }));
    setIsAsking(false);
    if (answer.outcome === 'success') finish();
    if (answer.outcome === 'failed')
      showAlert({
        pictogramVariant: 'warning',
        title: <Translation id="moduleDeviceOnboarding.createPinScreen.failure.title" />,
        description: (
          <Translation id="moduleDeviceOnboarding.createPinScreen.failure.description" />
        ),
        primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
      });
  };
  if (isAsking)
    return (
      <DeviceOnboardingScreenWithExitButton isScrollable={false}>
        <ContinueOnKorvelScreenContent />
      </DeviceOnboardingScreenWithExitButton>
    );
  return (
    <Screen
      header={<ScreenHeader leftIcon={null} />}
      footer={
        <ChoiceFooter
          primary={{
            onPress: setPin,
            children: <Translation id="moduleDeviceOnboarding.createPinScreen.setButton" />,
            testID: '@device-onboarding/set-pin',
          }}
          secondary={{
            onPress: finish,
            children: <Translation id="moduleDeviceOnboarding.createPinScreen.skipButton" />,
            testID: '@device-onboarding/skip-pin',
          }}
        />
      }
    >
      <VStack flex={1} justifyContent="center" alignItems="center" spacing="sp24">
        <Pictogram variant="info" icon="password" />
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceOnboarding.createPinScreen.title" />}
          subtitle={<Translation id="moduleDeviceOnboarding.createPinScreen.subtitle" />}
        />
      </VStack>
    </Screen>
  );
}
