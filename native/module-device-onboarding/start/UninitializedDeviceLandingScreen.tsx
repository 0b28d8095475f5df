import type { DeviceModelInternal } from '@korvel/device-models';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  ChoiceFooter,
  type DeviceOnboardingStackParamList,
  DeviceOnboardingStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { useSetAtom } from 'jotai';
import { Platform } from 'react-native';
import { resetOnboardingAnalyticsAtom } from '../analyticsRecord';
import { DeviceModelImage, Halo, HeaderUnderlineSvg } from '../frames/pictures';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import { useReportConcern } from './useReportConcern';

type Route = RouteProp<
  DeviceOnboardingStackParamList,
  DeviceOnboardingStackRoutes.UninitializedDeviceLanding
>;

export function UninitializedDeviceLandingScreen() {
  const navigation = useNavigation();
  const deviceModel = useRoute<Route>().params.deviceModel as DeviceModelInternal;
  const { analytics } = useServices(injectNativeAnalytics);
  const reportConcern = useReportConcern();
  const resetRecord = useSetAtom(resetOnboardingAnalyticsAtom);
  const start = () => {
    resetRecord();
    analytics.report({
      type: events.deviceSetupStartedEvent.name,
      payload: { osName: Platform.OS, deviceModel },
    });
    navigation.navigate(RootStackRoutes.DeviceOnboardingStack, {
      screen: DeviceOnboardingStackRoutes.SecurityCheck,
    });
  };
  return (
    <DeviceOnboardingScreenWithExitButton
      footer={
        <ChoiceFooter
          primary={{
            onPress: start,
            children: <Translation id="moduleDeviceOnboarding.landingScreen.startButton" />,
            testID: '@device-onboarding/start',
          }}
          secondary={{
            onPress: () => reportConcern('deviceLooksDifferent'),
            children: <Translation id="moduleDeviceOnboarding.landingScreen.differentButton" />,
            testID: '@device-onboarding/looks-different',
          }}
        />
      }
    >
      <VStack flexGrow={1} spacing="sp24" paddingTop="sp8">
        <VStack alignItems="center" spacing="sp4">
          <CenteredTitleHeader
            titleVariant="headline-md"
            title={<Translation id="moduleDeviceOnboarding.landingScreen.title" />}
          />
          <HeaderUnderlineSvg />
        </VStack>
        <CenteredTitleHeader
          subtitle={<Translation id="moduleDeviceOnboarding.landingScreen.subtitle" />}
        />
        <Box flex={1} alignItems="center" justifyContent="center">
          <Halo size={320} />
          <DeviceModelImage deviceModel={deviceModel} size="small" />
        </Box>
      </VStack>
    </DeviceOnboardingScreenWithExitButton>
  );
}
