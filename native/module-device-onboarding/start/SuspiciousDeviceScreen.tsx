import { useNavigation } from '@react-navigation/native';
import { AlarmContent } from '@velto-native/atoms';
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
      <AlarmContent
        icon="shieldWarning"
        title={<Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.title" />}
        subtitle={<Translation id="moduleDeviceOnboarding.suspiciousDeviceScreen.subtitle" />}
        advice={ADVICE.map(({ id, icon }) => ({
          icon,
          text: <Translation id={`moduleDeviceOnboarding.suspiciousDeviceScreen.advice.${id}`} />,
        }))}
      />
    </Screen>
  );
}
