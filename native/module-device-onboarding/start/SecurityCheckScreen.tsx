import type { DeviceModelInternal } from '@korvel/device-models';
import { HELP_CENTER_SECURITY_SEALS_URL, HELP_CENTER_TRUSTED_SELLERS_URL } from '@korvel/urls';
import { selectDeviceModel, selectHasDeviceFirmwareInstalled } from '@velto-common/device';
import { HAS_BRANDED_PLASTIC_WRAP_PACKAGING } from '@velto-common/firmware-authenticity';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { CardStepper, CenteredTitleHeader, Text, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import { useNavigateToFirmwareStep } from '../firmware/useNavigateToFirmwareStep';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import { type Concern, useReportConcern } from './useReportConcern';

type Question = Exclude<Concern, 'deviceLooksDifferent'>;

const icons: Record<Question, IconName> = {
  untrustedReseller: 'handshake',
  plasticWrap: 'package',
  packaging: 'package',
  securitySeal: 'shieldCheckered',
  firmwareAlreadyInstalled: 'cpu',
};

/** A device comes without firmware: one that has some was in use, or in somebody else's hands. */
function getQuestions(model: DeviceModelInternal | undefined, hasFirmware: boolean): Question[] {
  const wrapping: Question[] =
    model && HAS_BRANDED_PLASTIC_WRAP_PACKAGING[model]
      ? ['plasticWrap']
      : ['packaging', 'securitySeal'];
  return [
    'untrustedReseller',
    ...wrapping,
    ...(hasFirmware ? (['firmwareAlreadyInstalled'] as const) : []),
  ];
}

/** For questions that not everybody can answer without help. */
const links = {
  untrustedReseller: HELP_CENTER_TRUSTED_SELLERS_URL,
  securitySeal: HELP_CENTER_SECURITY_SEALS_URL,
};

const isExplained = (question: Question): question is keyof typeof links => question in links;

function InfoLink({ question: location }: { question: Question }) {
  const { analytics } = useServices(injectNativeAnalytics);
  if (!isExplained(location)) return null;
  return (
    <Text>
      {' '}
      <Link
        href={links[location]}
        label={<Translation id="generic.buttons.learnMore" />}
        isUnderlined
        onPress={() =>
          analytics.report({ type: events.deviceSetupInfoEvent.name, payload: { location } })
        }
        testID={`@device-onboarding/info/${location}`}
      />
    </Text>
  );
}

export function SecurityCheckScreen() {
  const model = useSelector(selectDeviceModel);
  const hasFirmware = useSelector(selectHasDeviceFirmwareInstalled);
  const reportConcern = useReportConcern();
  const navigateToFirmwareStep = useNavigateToFirmwareStep();
  const steps = getQuestions(model, hasFirmware).map((question, index) => [
    index + 1,
    {
      icon: icons[question],
      header: <Translation id={`moduleDeviceOnboarding.securityCheckScreen.${question}.title`} />,
      description: (
        <>
          <Translation id={`moduleDeviceOnboarding.securityCheckScreen.${question}.description`} />
          <InfoLink question={question} />
        </>
      ),
      secondaryButtonParameter: question,
    },
  ]);
  return (
    <DeviceOnboardingScreenWithExitButton>
      <VStack spacing="sp24" paddingTop="sp8">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleDeviceOnboarding.securityCheckScreen.title" />}
          subtitle={<Translation id="moduleDeviceOnboarding.securityCheckScreen.subtitle" />}
        />
        <CardStepper
          stepToContentMap={Object.fromEntries(steps)}
          onFinish={navigateToFirmwareStep}
          onPressSecondaryButton={(concern: Concern | undefined) =>
            concern && reportConcern(concern)
          }
          primaryButtonText={<Translation id="moduleDeviceOnboarding.securityCheckScreen.yes" />}
          secondaryButtonText={<Translation id="moduleDeviceOnboarding.securityCheckScreen.no" />}
        />
      </VStack>
    </DeviceOnboardingScreenWithExitButton>
  );
}
