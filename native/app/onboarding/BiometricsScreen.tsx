import { useNavigation } from '@react-navigation/native';
import { Box, Button, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  OnboardingStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { usePart } from '../partsContext';

export function BiometricsScreen() {
  const navigation = useNavigation();
  const { toggleBiometricsOption } = usePart('useBiometricsSettings')();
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
        <VStack spacing="sp12">
          <Button isFullWidth onPress={turnOn} testID="@onboarding/biometrics/turn-on">
            <Translation id="moduleOnboarding.biometrics.turnOn" />
          </Button>
          <Button
            isFullWidth
            intent="neutral"
            priority="secondary"
            onPress={goOn}
            testID="@onboarding/biometrics/skip"
          >
            <Translation id="moduleOnboarding.biometrics.skip" />
          </Button>
        </VStack>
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
