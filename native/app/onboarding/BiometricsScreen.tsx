import { useNavigation } from '@react-navigation/native';
import { Box, PictogramTitleHeader } from '@velto-native/atoms';
import { useBiometricsSettings } from '@velto-native/biometrics';
import { Translation } from '@velto-native/intl';
import {
  ChoiceFooter,
  OnboardingStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';

export function BiometricsScreen() {
  const navigation = useNavigation();
  const { toggleBiometricsOption } = useBiometricsSettings();
  const goOn = () =>
    navigation.navigate(RootStackRoutes.OnboardingStack, {
      screen: OnboardingStackRoutes.TradingLocation,
    });
  // A phone without a sensor has said so by then, and the next step does not depend on it.
  const turnOn = async () => {
    await toggleBiometricsOption();
    goOn();
  };
  return (
    <Screen
      header={<ScreenHeader />}
      footer={
        <ChoiceFooter
          primary={{
            onPress: turnOn,
            testID: '@onboarding/biometrics/turn-on',
            children: <Translation id="moduleOnboarding.biometrics.turnOn" />,
          }}
          secondary={{
            onPress: goOn,
            testID: '@onboarding/biometrics/skip',
            children: <Translation id="moduleOnboarding.biometrics.skip" />,
          }}
        />
      }
    >
      <Box flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="success"
          icon="fingerprint"
          titleVariant="headline-md"
          title={<Translation id="moduleOnboarding.biometrics.title" />}
          subtitle={<Translation id="moduleOnboarding.biometrics.subtitle" />}
        />
      </Box>
    </Screen>
  );
}
