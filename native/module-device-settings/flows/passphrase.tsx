import { selectIsDeviceProtectedByPassphrase } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { useToast } from '@velto-native/alerts';
import { useAskDevice } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { DevicePassphraseStackRoutes } from '@velto-native/navigation';
import { useStore } from 'react-redux';
import { DeviceFlowNavigator, useLeaveFlow } from './DeviceFlowNavigator';

/** Asks for the opposite of what holds. */
function useTogglePassphrase() {
  const { getState } = useStore<RootState>();
  const askDevice = useAskDevice();
  const { showToast } = useToast();
  const leave = useLeaveFlow();
  return async () => {
    const use_passphrase = !selectIsDeviceProtectedByPassphrase(getState());
    const answer = await askDevice((connect, device) =>
      connect.applySettings({ device, use_passphrase }),
    );
    leave();
    if (answer.outcome === 'success') return;
    const outcome = answer.outcome === 'cancelled' ? 'failed' : answer.outcome;
    showToast({
      intent: 'neutral',
      icon: 'check',
      message: <Translation id={`moduleDeviceSettings.outcome.${outcome}.title`} />,
    });
  };
}

export const DevicePassphraseStackNavigator = () => (
  <DeviceFlowNavigator
    questionRoute={DevicePassphraseStackRoutes.ContinueOnKorvel}
    onReady={useTogglePassphrase()}
  />
);
