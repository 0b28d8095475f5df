import { selectDeviceName } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { Button, SuccessContent } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader, useNavigateHome } from '@velto-native/navigation';
import { useEffect } from 'react';
import { useReportOnboardingSuccessAnalytics } from './finishing';

export function CongratulationsScreen() {
  const navigateHome = useNavigateHome();
  const deviceName = useSelector(selectDeviceName) ?? '';
  const reportSuccess = useReportOnboardingSuccessAnalytics();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(reportSuccess, []);
  return (
    <Screen
      header={<ScreenHeader closeActionType="close" closeAction={navigateHome} />}
      footer={
        <Button
          onPress={navigateHome}
          testID="@deviceOnboarding/CongratulationsScreen/continueButton"
        >
          <Translation id="moduleDeviceOnboarding.congratulationsScreen.continueButton" />
        </Button>
      }
    >
      <SuccessContent
        title={<Translation id="moduleDeviceOnboarding.congratulationsScreen.title" />}
        subtitle={
          <Translation
            id="moduleDeviceOnboarding.congratulationsScreen.subtitle"
            values={{ deviceName }}
          />
        }
      />
    </Screen>
  );
}
