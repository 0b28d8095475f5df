import { useNavigation } from '@react-navigation/native';
import {
  Card,
  IconList,
  IconListTextItem,
  PictogramTitleHeader,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink, VELTO_MOBILE_SUPPORT_URL } from '@velto-native/link';
import { ChoiceFooter, Screen, ScreenHeader } from '@velto-native/navigation';

const ADVICE = [
  { id: 'unplug', icon: 'plugs' },
  { id: 'noWallet', icon: 'prohibit' },
  { id: 'write', icon: 'lifebuoy' },
] as const;

export function SuspiciousDeviceScreen() {
  const navigation = useNavigation();
  const openLink = useOpenLink();
  return (
    <Screen
      header={<ScreenHeader />}
      footer={
        <ChoiceFooter
          primary={{
            intent: 'critical',
            iconRight: 'arrowSquareOut',
            onPress: () => openLink(VELTO_MOBILE_SUPPORT_URL),
            children: <Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.helpButton" />,
          }}
          secondary={{
            onPress: () => navigation.goBack(),
            children: <Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.backButton" />,
            testID: '@device-onboarding/not-suspicious',
          }}
        />
      }
    >
      <VStack spacing="sp32" paddingTop="sp24">
        <PictogramTitleHeader
          variant="critical"
          icon="shieldWarning"
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.title" />}
          subtitle={<Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.subtitle" />}
        />
        <Card>
          <IconList iconIntent="critical">
            {ADVICE.map(({ id, icon }) => (
              <IconListTextItem key={id} icon={icon}>
                <Translation id={`moduleDeviceOnboarding.suspiciousDeviceScreen.advice.${id}`} />
              </IconListTextItem>
            ))}
          </IconList>
        </Card>
      </VStack>
    </Screen>
  );
}
