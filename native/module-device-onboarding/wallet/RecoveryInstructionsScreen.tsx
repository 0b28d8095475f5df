import { useNavigation } from '@react-navigation/native';
import {
  Button,
  CenteredTitleHeader,
  IconList,
  IconListTextItem,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  DeviceOnboardingStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useSetAtom } from 'jotai';
import { updateOnboardingAnalyticsAtom } from '../analyticsRecord';

const INSTRUCTIONS = [
  { id: 'backup', icon: 'korvelBackup' },
  { id: 'onDevice', icon: 'korvelZenta5' },
  { id: 'nowhereElse', icon: 'prohibit' },
] as const;

export function RecoveryInstructionsScreen() {
  const navigation = useNavigation();
  const updateRecord = useSetAtom(updateOnboardingAnalyticsAtom);
  const goBack = () => {
    updateRecord({ recoveryStepBack: true });
    navigation.goBack();
  };
  const start = () =>
    navigation.navigate(RootStackRoutes.DeviceOnboardingStack, {
      screen: DeviceOnboardingStackRoutes.WalletRecovery,
    });
  return (
    <Screen
      header={<ScreenHeader closeAction={goBack} />}
      footer={
        <Button onPress={start} testID="@device-onboarding/start-recovery">
          <Translation id="moduleDeviceOnboarding.recoveryInstructionsScreen.startButton" />
        </Button>
      }
    >
      <VStack spacing="sp32" paddingTop="sp8">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceOnboarding.recoveryInstructionsScreen.title" />}
          subtitle={<Translation id="moduleDeviceOnboarding.recoveryInstructionsScreen.subtitle" />}
        />
        <IconList>
          {INSTRUCTIONS.map(({ id, icon }) => (
            <IconListTextItem key={id} icon={icon}>
              <Translation id={`moduleDeviceOnboarding.recoveryInstructionsScreen.${id}`} />
            </IconListTextItem>
          ))}
        </IconList>
      </VStack>
    </Screen>
  );
}
