import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { CircularSpinner, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { DeviceOnboardingStackRoutes, Screen } from '@velto-native/navigation';
import { useCallback } from 'react';

const LOADER_DURATION = 2000;

/** A moment to arrive in before there is something to read. */
export function CreateWalletLoadingScreen() {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      const goOn = () =>
        navigation.dispatch(StackActions.replace(DeviceOnboardingStackRoutes.WalletBackupTutorial));
      const timer = setTimeout(goOn, LOADER_DURATION);
      return () => clearTimeout(timer);
    }, [navigation]),
  );
  return (
    <Screen isScrollable={false}>
      <VStack flex={1} alignItems="center" justifyContent="center" spacing="sp32">
        <CircularSpinner size={80} width={4} />
        <Text
          role="heading"
          variant="headline-md"
          textAlign="center"
          style={{ letterSpacing: -1.4 }}
        >
          <Translation id="moduleDeviceOnboarding.createWalletLoadingScreen.title" />
        </Text>
      </VStack>
    </Screen>
  );
}
