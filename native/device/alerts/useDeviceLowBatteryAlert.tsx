import {
  DEVICE_LOW_BATTERY_PERCENTAGE_THRESHOLD,
  selectIsDeviceConnectedViaBluetoothLowOnBattery,
} from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

export function useDeviceLowBatteryAlert() {
  const { getState } = useStore<RootState>();
  const { showAlert } = useAlert();
  /** True when the user was told to charge first: what they asked for must not begin. */
  const showLowBatteryAlertIfNecessary = useCallback((): boolean => {
    if (!selectIsDeviceConnectedViaBluetoothLowOnBattery(getState())) return false;
    showAlert({
      title: <Translation id="moduleDevice.alerts.lowBattery.title" />,
      description: (
        <Translation
          id="moduleDevice.alerts.lowBattery.description"
          values={{ percentage: DEVICE_LOW_BATTERY_PERCENTAGE_THRESHOLD }}
        />
      ),
      primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
    });
    return true;
  }, [getState, showAlert]);
  return { showLowBatteryAlertIfNecessary };
}
