import { type RouteProp, useRoute } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { useAlert, useToast } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useAskDevice } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import type {
  DeviceSettingsStackParamList,
  DeviceSettingsStackRoutes,
} from '@velto-native/navigation';
import { DeviceFlowNavigator, useLeaveFlow, useTellOutcome } from './DeviceFlowNavigator';

type Route = RouteProp<
  DeviceSettingsStackParamList,
  DeviceSettingsStackRoutes.DevicePinProtectionStack
>;

function useChangePin() {
  const { type: action } = useRoute<Route>().params;
  const { analytics } = useServices(injectNativeAnalytics);
  const askDevice = useAskDevice();
  const { showToast } = useToast();
  const { showAlert } = useAlert();
  const tellOutcome = useTellOutcome();
  const leave = useLeaveFlow();
  return async () => {
    analytics.report({
      type: events.deviceSettingsPinProtectionChangeEvent.name,
      payload: { action },
    });
    const answer = await askDevice((connect, device) =>
      connect.changePin({ device, remove: action === 'disable' }),
    );
    leave();
    if (answer.outcome === 'success')
      showToast({
        intent: 'brand',
        icon: 'check',
        message: <Translation id={`moduleDeviceSettings.pin.done.${action}`} />,
      });
    else if (answer.outcome === 'failed' && answer.code === 'Failure_PinMismatch')
      showAlert({
        pictogramVariant: 'warning',
        title: <Translation id="moduleDeviceSettings.pin.mismatch.title" />,
        description: <Translation id="moduleDeviceSettings.pin.mismatch.description" />,
        primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
      });
    else tellOutcome(answer);
  };
}

export const DevicePinProtectionStackNavigator = () => (
  <DeviceFlowNavigator questionRoute="ContinueOnKorvel" onReady={useChangePin()} />
);
