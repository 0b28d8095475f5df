// Where the questionnaire begins and ends.

import {
  DASHBOARD_BANNER_ZN7_URL,
  HELP_CENTER_HARDWARE_WALLET_URL,
  HELP_CENTER_KORVEL_SECURITY_URL,
} from '@korvel/urls';
import { useNavigation } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, Button, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import {
  AppTabsRoutes,
  DemoAccountQuestionnaireStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { DemoAccountQuestionnaireLink } from './DemoAccountQuestionnaireLink';

export function DemoAccountQuestionnaireIntroScreen() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const start = () => {
    analytics.report({ type: events.demoAccountQuestionnaireStartEvent.name });
    navigation.navigate(RootStackRoutes.DemoAccountQuestionnaireStack, {
      screen: DemoAccountQuestionnaireStackRoutes.Reason,
    });
  };
  return (
    <Screen
      header={<ScreenHeader closeActionType="close" />}
      footer={
        <Button isFullWidth onPress={start} testID="@questionnaire/start">
          <Translation id="moduleDemoAccountQuestionnaire.intro.start" />
        </Button>
      }
    >
      <Box flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="info"
          icon="korvelZenta7"
          titleVariant="headline-md"
          title={<Translation id="moduleDemoAccountQuestionnaire.intro.title" />}
          subtitle={<Translation id="moduleDemoAccountQuestionnaire.intro.subtitle" />}
        />
      </Box>
    </Screen>
  );
}

const articles = [
  { option: 'hardwareWallet', iconName: 'korvelZenta7', url: HELP_CENTER_HARDWARE_WALLET_URL },
  { option: 'korvelSecurity', iconName: 'shieldCheck', url: HELP_CENTER_KORVEL_SECURITY_URL },
  { option: 'ZN7', iconName: 'starFour', url: DASHBOARD_BANNER_ZN7_URL },
] as const satisfies { option: string; iconName: IconName; url: string }[];

export function DemoAccountQuestionnaireSuccessScreen() {
  const navigation = useNavigation();
  const openLink = useOpenLink();
  const { analytics } = useServices(injectNativeAnalytics);
  const report = (option: (typeof articles)[number]['option'] | 'dashboard') =>
    analytics.report({
      type: events.demoAccountQuestionnaireLinksEvent.name,
      payload: { option },
    });
  const goHome = () => {
    report('dashboard');
    navigation.navigate(
      RootStackRoutes.AppTabs,
      { screen: AppTabsRoutes.HomeStack },
      { pop: true },
    );
  };
  return (
    <Screen
      header={<ScreenHeader />}
      footer={
        <Button isFullWidth onPress={goHome} testID="@questionnaire/dashboard">
          <Translation id="moduleDemoAccountQuestionnaire.success.dashboard" />
        </Button>
      }
    >
      <VStack spacing="sp32" paddingTop="sp16">
        <PictogramTitleHeader
          variant="success"
          titleVariant="headline-md"
          title={<Translation id="moduleDemoAccountQuestionnaire.success.title" />}
          subtitle={<Translation id="moduleDemoAccountQuestionnaire.success.subtitle" />}
        />
        <VStack spacing="sp12">
          {articles.map(({ option, iconName, url }) => (
            <DemoAccountQuestionnaireLink
              key={option}
              iconName={iconName}
              label={<Translation id={`moduleDemoAccountQuestionnaire.success.links.${option}`} />}
              onPress={() => {
                report(option);
                openLink(url);
              }}
            />
          ))}
        </VStack>
      </VStack>
    </Screen>
  );
}
