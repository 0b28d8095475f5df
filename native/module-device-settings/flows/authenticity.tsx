import { useNavigation } from '@react-navigation/native';
import { selectDeviceName } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { Button, SuccessContent } from '@velto-native/atoms';
import { useDeviceAuthenticityCheck } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import {
  RootStackRoutes,
  Screen,
  ScreenHeader,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';
import { useState } from 'react';
import { DeviceFlowNavigator, useLeaveFlow } from './DeviceFlowNavigator';

function DeviceAuthenticitySuccessScreen() {
  const close = useNavigateToInitialScreen();
  const deviceName = useSelector(selectDeviceName) ?? '';
  return (
    <Screen
      header={<ScreenHeader closeActionType="close" closeAction={close} />}
      footer={
        <Button
          intent="brand"
          priority="primary"
          onPress={close}
          testID="@device-authenticity/close-button"
        >
          <Translation id="generic.buttons.close" />
        </Button>
      }
    >
      <SuccessContent
        title={<Translation id="moduleDeviceSettings.authenticity.success.title" />}
        subtitle={
          <Translation
            id="moduleDeviceSettings.authenticity.success.subtitle"
            values={{ deviceName }}
          />
        }
      />
    </Screen>
  );
}

/** Has the device prove who made it. */
export function DeviceAuthenticityStackNavigator() {
  const navigation = useNavigation();
  const { checkDeviceAuthenticity } = useDeviceAuthenticityCheck();
  const { showAlert } = useAlert();
  const leave = useLeaveFlow();
  const [isGenuine, setIsGenuine] = useState(false);
  const check = () =>
    checkDeviceAuthenticity({
      handleSuccess: () => setIsGenuine(true),
      handleFailure: () =>
        navigation.navigate(RootStackRoutes.DeviceCompromisedModal, {
          failedCheck: 'device-authenticity',
        }),
      handleInterruption: () => {
        leave();
        showAlert({
          pictogramVariant: 'warning',
          title: <Translation id="moduleDevice.alerts.authenticityCheck.title" />,
          description: <Translation id="moduleDevice.alerts.authenticityCheck.description" />,
          primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
        });
      },
    });
  return (
    <DeviceFlowNavigator
      questionRoute="ContinueOnKorvel"
      onReady={check}
      Result={isGenuine ? DeviceAuthenticitySuccessScreen : undefined}
    />
  );
}
